/*
 * Draws the controls of a playing video twice, without and then with a screen reader. The store is
 * told of the load and the playing by hand, so no player is needed.
 */
import { render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import '@/registerServices';

import { createVelmsVideoStore } from './createVelmsVideoStore';
import { VideoOverlay } from './VideoOverlay';

test('a screen reader finds the button that pauses a video while it plays', async () => {
  const store = createVelmsVideoStore();
  store.setVideo({ uri: 'https://cdn.example/clip.mp4' });
  store.onVideoLoad({ isPlaying: false, position: 0, duration: 10_000 });
  store.onPlayingChange(true);
  const { unmount } = render(<VideoOverlay store={store} />);
  expect(screen.queryByLabelText('Pause')).toBeNull();
  unmount();

  // The answer holds for one question only, so it is set after the first overlay is gone. It
  // arrives by promise, hence the wait for the button.
  jest.mocked(AccessibilityInfo.isScreenReaderEnabled).mockResolvedValueOnce(true);
  render(<VideoOverlay store={store} />);
  expect(await screen.findByLabelText('Pause')).toBeVisible();
});
