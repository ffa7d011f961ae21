/*
 * Checks which comments store a row hands to the sheet, and that a numeric membership mark leaves
 * no stray number in the tree. The sheet is replaced by a mock, so the store can be read from the
 * call that would have opened it.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import * as constants from '@/foundation/config/constants';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { pushCommentBottomSheet } from '../comments/pushCommentBottomSheet';
import { BottomContent } from './BottomContent';

jest.mock('../comments/pushCommentBottomSheet', () => ({ pushCommentBottomSheet: jest.fn() }));

sandboxFor('ada');

async function openComments() {
  // Cleared first, so that the wait below is for this press and not satisfied by an earlier one.
  const push = jest.mocked(pushCommentBottomSheet).mockClear();
  fireEvent.press(screen.getByLabelText('Comments'));
  await waitFor(() => expect(push).toHaveBeenCalled());
  return push.mock.lastCall![0];
}

test('a post keeps its comments, and a row that goes to another post does not', async () => {
  const [first, second] = ['1', '2'].map((guid) =>
    ActivityModel.create({ guid, urn: `urn:activity:${guid}`, ownerObj: { guid: '3' } }),
  ) as [ActivityModel, ActivityModel];
  const { rerender } = render(<BottomContent entity={first} />, { wrapper: InScreen });
  const store = await openComments();
  expect(store.entity).toBe(first);
  // Leaves a gap between the presses, as the handler comes from useSingleTap.
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(await openComments()).toBe(store);

  rerender(<BottomContent entity={second} />);
  await new Promise((resolve) => setTimeout(resolve, 400));
  // The row still holds the store of the first post here; its entity no longer matches, so
  // useComments makes another.
  expect((await openComments()).entity).toBe(second);
});

test('in a network of its own a post whose mark for members is a number looks like any other', () => {
  const isTenant = jest.replaceProperty(constants, 'IS_TENANT', true);
  // With a bare `site_membership && …` the 0 itself would become a child; BottomContent turns it
  // into false first.
  const entity = ActivityModel.create({ guid: '1', ownerObj: { guid: '3' }, site_membership: 0 });
  render(<BottomContent entity={entity} hideActions />, { wrapper: InScreen });
  // Phones do not draw a number that is in no text.
  expect(JSON.stringify(screen.toJSON())).not.toContain('"0"');
  isTenant.restore();
});
