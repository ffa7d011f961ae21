/*
 * Opens a sheet from within two nested providers and checks that the screen below is then hidden
 * from screen readers, though still mounted.
 */
import { BottomSheetModal } from '@gorhom/bottom-sheet';
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { View } from 'react-native';

import { ModalLayer, ModalProvider } from './ModalLayer';

// Where a sheet is drawn is up to the package.
jest.unmock('@gorhom/bottom-sheet');

/**
 * Takes the place of the sheet's container and ignores its content: the test needs only a mounted
 * `ModalLayer`.
 */
const Sheet = () => (
  <ModalLayer>
    <View testID="Sheet" />
  </ModalLayer>
);

test('a screen reader gets to an open sheet, and not to the screen that it belongs to', async () => {
  const sheet = createRef<BottomSheetModal>();
  render(
    <ModalProvider>
      <ModalProvider>
        <View testID="Screen" />
        <BottomSheetModal ref={sheet} containerComponent={Sheet}>
          {null}
        </BottomSheetModal>
      </ModalProvider>
    </ModalProvider>,
  );
  screen.getByTestId('Screen');
  act(() => sheet.current!.present());
  await screen.findByTestId('Sheet');
  // By default the query skips what screen readers cannot reach.
  expect(screen.queryByTestId('Screen')).toBeNull();
});
