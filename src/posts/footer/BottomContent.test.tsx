import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import type { BottomSheetParams, RouteSheetControls } from '@/kit/sheets/pushBottomSheet';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import type { CommentSheetProps } from '../comments/CommentSheet';
import { BottomContent } from './BottomContent';

sandboxFor('ada');

async function openComments() {
  screens.push.mockClear();
  fireEvent.press(screen.getByLabelText('Comments'));
  await waitFor(() => expect(screens.push).toHaveBeenCalled());
  const [, { component }] = screens.push.mock.lastCall as [string, BottomSheetParams];
  const sheet = component({} as RouteSheetControls) as ReactElement<CommentSheetProps>;
  return sheet.props.store;
}

test('a post keeps its comments, and a row that goes to another post does not', async () => {
  const [first, second] = ['1', '2'].map((guid) =>
    ActivityModel.create({ guid, urn: `urn:activity:${guid}`, ownerObj: { guid: '3' } }),
  ) as [ActivityModel, ActivityModel];
  const { rerender } = render(<BottomContent entity={first} />, { wrapper: InScreen });
  const store = await openComments();
  expect(store.entity).toBe(first);
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(await openComments()).toBe(store);

  rerender(<BottomContent entity={second} />);
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect((await openComments()).entity).toBe(second);
});
