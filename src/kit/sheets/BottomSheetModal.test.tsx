/*
 * Mounts an auto-showing sheet inside the package's real provider, takes it away mid-rise, and
 * checks that nothing of it stays behind.
 */
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { act, render, screen } from '@testing-library/react-native';

import '@/registerServices';
import { InScreen } from '../../../testing/InScreen';
import { MText } from '../typography/MText';
import { BottomSheetModal } from './BottomSheetModal';

// The stand-in draws the sheet where it is, and not in a layer above.
jest.unmock('@gorhom/bottom-sheet');

/**
 * The provider stays mounted either way, so only the sheet itself is unmounted.
 */
const draw = (hasSheet: boolean) => (
  <BottomSheetModalProvider>
    {hasSheet && (
      <BottomSheetModal autoShow hasList>
        <MText>Filter</MText>
      </BottomSheetModal>
    )}
  </BottomSheetModalProvider>
);

test('a sheet goes with its screen, also before it has risen', () => {
  jest.useFakeTimers();
  render(draw(true), { wrapper: InScreen });
  // Long enough for the content to be mounted, which the next check needs.
  act(() => jest.advanceTimersByTime(50));
  const find = () => screen.queryByText('Filter', { includeHiddenElements: true });
  expect(find()).not.toBeNull();
  screen.rerender(draw(false));
  expect(find()).toBeNull();
});
