/*
 * Opens the gallery on a navigation stack with a post of three pictures, and checks which posts it
 * refuses and what it shows for the others. `show` builds the post, and the fields of a case
 * override the plain ones. The name of the current screen tells whether the gallery stayed
 * ('Tested') or led back ('Second').
 */
import { act, screen, waitFor } from '@testing-library/react-native';

import { ActivityModel } from '@/models/entities/ActivityModel';

import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import ImageGalleryScreen from './ImageGalleryScreen';

sandboxFor('ada');

const show = (post: object, initialIndex?: number) => {
  const custom_data = ['a', 'b', 'c'].map((src) => ({ src, width: '4', height: '3' }));
  const entity = ActivityModel.create({ guid: '7', custom_type: 'batch', custom_data, ...post });
  return renderOnStack(ImageGalleryScreen, { entity, initialIndex });
};
test.each([
  ['covered', { nsfw: [1] }],
  ['locked', { paywall: '1', wire_threshold: { support_tier: { urn: 'urn:tier:1' } } }],
  ['for members of the network', { site_membership: true }],
])('refuses a post that is %s', async (_, post) => {
  const { getScreen } = show(post);
  // Asked right after the first render, before the way back is awaited: the pictures must not
  // appear even for a moment.
  expect(screen.queryByLabelText('Picture 1 of 3')).toBeNull();
  await waitFor(() => expect(getScreen()).toBe('Second'));
});

test('shows the picture that was tapped, and what can be done with the post', async () => {
  const { getScreen } = show({ 'thumbs:down:count': 7 }, 2);
  await act(async () => {});
  expect(screen.getByLabelText('Upvote')).toBeOnTheScreen();
  expect(screen.queryByText('7')).toBeNull();
  // The index counts from 0 and the label from 1, so index 2 is picture 3.
  expect(screen.getByLabelText('Picture 3 of 3')).toBeOnTheScreen();
  expect(getScreen()).toBe('Tested');
});
