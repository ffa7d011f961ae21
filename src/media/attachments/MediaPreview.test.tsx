/*
 * Renders the preview of an attachment that a comment already has, first while sending and then
 * while editing. The still picture comes from the address given to `setMedia`.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import '@/registerServices';
import { Image } from '@/platform/Image';

import { AttachmentStore } from './AttachmentStore';
import { MediaPreview } from './MediaPreview';

test('a comment that has a video is edited with its still picture in view, not with a player', () => {
  const attachment = new AttachmentStore();
  attachment.setMedia('video', '7', 'https://example.com/still.jpg');
  const { rerender } = render(<MediaPreview attachment={attachment} isSending />);
  expect(screen.UNSAFE_getByType(Image).props.source).toEqual({
    uri: 'https://example.com/still.jpg',
  });
  // On its way to the server it stays with the comment.
  expect(screen.queryByLabelText('Delete')).toBeNull();
  // Without `isSending` the button is back. Pressing it empties the slot, and the preview then
  // draws nothing.
  rerender(<MediaPreview attachment={attachment} />);
  fireEvent.press(screen.getByLabelText('Delete'));
  expect(screen.toJSON()).toBeNull();
});
