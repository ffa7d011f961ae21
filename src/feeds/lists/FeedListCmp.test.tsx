/*
 * Renders `FeedListCmp` with posts made on the spot and waits long enough for its reports of what
 * is in sight. Two tests follow those reports, to `is_visible` on the posts and to `onItemViewed`;
 * the last one reads which rows are drawn. The activity is replaced by its guid, so the text on
 * the screen tells the rows and their order.
 */
import '@/registerServices';
import '@shopify/flash-list/jestSetup';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';

import { MText } from '@/kit/typography/MText';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { InScreen } from '../../../testing/InScreen';
import { FeedListCmp } from './FeedListCmp';

const MockActivity = ({ entity }: { entity: ActivityModel }) => <MText>{entity.guid}</MText>;
jest.mock('@/posts/activity/Activity', () => ({
  Activity: (props: { entity: ActivityModel }) => <MockActivity {...props} />,
}));

const createPost = (guid: string) => ActivityModel.create({ guid, urn: `urn:activity:${guid}` });

/** Longer than a post has to be in sight. */
const lookAt = () => act(() => new Promise((resolve) => setTimeout(resolve, 600)));

test('only posts on the screen follow their votes, also when others take their places', async () => {
  const [first, second] = [createPost('1'), createPost('2')];
  const { rerender, unmount } = render(<FeedListCmp data={[first]} />, { wrapper: InScreen });
  await lookAt();
  expect([first.is_visible, second.is_visible]).toEqual([true, false]);

  // Another generation lets the second post take the first one's place at once.
  rerender(<FeedListCmp data={[second]} generation={1} />);
  await lookAt();
  expect([first.is_visible, second.is_visible]).toEqual([false, true]);

  rerender(<FeedListCmp data={[]} />);
  // Checked without waiting: a post that has left the data must not depend on a later report to be
  // switched off.
  expect(second.is_visible).toBe(false);

  rerender(<FeedListCmp data={[first]} />);
  await lookAt();
  expect(first.is_visible).toBe(true);
  unmount();
  expect(first.is_visible).toBe(false);
});

test('nothing counts as seen before the member has touched the list', async () => {
  const [first, second] = [createPost('1'), createPost('2')];
  const onItemViewed = jest.fn();
  const list = (post: ActivityModel) => <FeedListCmp data={[post]} onItemViewed={onItemViewed} />;
  const { rerender, UNSAFE_getByType } = render(list(first), { wrapper: InScreen });
  await lookAt();
  expect(onItemViewed).not.toHaveBeenCalled();

  // The touch makes the list record an interaction, which the report of viewed items waits for.
  fireEvent(UNSAFE_getByType(ScrollView), 'touchStart');
  await lookAt();
  expect(onItemViewed.mock.calls).toEqual([[first, 0]]);
  // One touch is enough for the life of the list: the second post is reported without another.
  rerender(list(second));
  await lookAt();
  expect(onItemViewed).toHaveBeenLastCalledWith(second, 0);
});

test('a post that comes again with the next page stands there once, but for boosts and highlights', async () => {
  const highlight = Object.assign(createPost('1'), { isHighlighted: true });
  const boost = Object.assign(createPost('1'), { boosted: true });
  // Of the five, the second plain "1" is dropped. The highlight, the first plain one and the boost
  // each keep a row.
  const data = [highlight, createPost('1'), createPost('2'), createPost('1'), boost];
  render(<FeedListCmp data={data} />, { wrapper: InScreen });
  await lookAt();
  const shown = screen.getAllByText(/./).map(({ props }) => props.children);
  expect(shown).toEqual(['1', '1', '2', '1']);
});
