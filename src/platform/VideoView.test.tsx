import { render } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { VideoView } from './VideoView';

const mockPlayer = {
  playing: true,
  showNowPlayingNotification: false,
  addListener: () => ({ remove() {} }),
};
jest.mock('expo-video', () => ({ useVideoPlayer: () => mockPlayer, VideoView: () => null }));

test.each([
  ['goes on', true, true],
  ['is paused', false, true],
  ['is muted', true, false],
])(
  'a video that %s in the background is shown there only while it is heard',
  (_, playing, stays) => {
    const listen = jest.spyOn(AppState, 'addEventListener').mockClear();
    const nothing = () => {};
    render(
      <VideoView
        ref={null}
        contentFit="contain"
        onEnd={nothing}
        onError={nothing}
        onFullscreenExit={nothing}
        onLoad={nothing}
        onPlayingChange={nothing}
        onReadyForDisplay={nothing}
        onStatus={nothing}
        source={{ uri: 'https://www.velms.example/clip.mp4' }}
        staysActiveInBackground={stays}
      />,
    );
    const switchTo = (state: AppStateStatus) => {
      listen.mock.calls.forEach(([, tell]) => tell(state));
      return mockPlayer.showNowPlayingNotification;
    };
    mockPlayer.playing = playing;
    expect([switchTo('background'), switchTo('active')]).toEqual([playing && stays, false]);
  },
);
