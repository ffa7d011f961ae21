/*
 * Runs the whole capture screen on a stack, with the native camera, the permissions and the
 * writing of files replaced by mocks. Time is faked, so each test moves it on by hand, and the
 * length of a clip follows from the sum of the waits. The tests act through labels and texts as a
 * member would, then look at what reached `onMediaConfirmed`, the navigation or the mocked lens.
 * The mocks are shared by all tests, which is why the setup resets calls, permissions and pending
 * files before each.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import type * as CameraMock from '@/platform/__mocks__/CameraView';
import type * as PermissionsMock from '@/platform/__mocks__/cameraPermissions';
import { collectToasts } from '../../../testing/collectToasts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { screens } from '../../../testing/signIn';
import CameraScreen from './CameraScreen';
import { createCaptureStore } from './createCaptureStore';

/** Photos that are being written with a filter. */
const mockWriting: ((written: object) => void)[] = [];

jest.mock('@/kit/icons/VectorIcon', () => ({ VectorIcon: () => null }));
jest.mock('@/platform/CameraView');
jest.mock('@/platform/cameraPermissions');
jest.mock('@/platform/localFile', () => ({ discardFile: async () => {} }));
jest.mock('@/platform/mediaLibrary', () => ({ saveToAlbum: async () => {} }));
jest.mock('@/platform/navigationBar', () => ({ setNavigationBarStyle() {} }));
jest.mock('./MediaPreviewFullScreen', () => ({ MediaPreviewFullScreen: () => null }));
jest.mock('./FilterPreviews', () => ({
  FilterPreviews: class {
    getPage() {}
    getThumb() {}
    moveTo() {}
    discard() {}
  },
}));
// A photo with a filter stays unwritten until a test calls the function stored in `mockWriting`,
// so taps can be placed before the file is there. The name has to begin with "mock", or jest would
// not let the hoisted factory use it.
jest.mock('./openPhoto', () => ({
  openPhoto: async () => ({
    write: () => new Promise((resolve) => mockWriting.push(resolve)),
    release() {},
  }),
}));

/**
 * The same objects that the screen works with: a change to `device` here is what the component
 * sees at its next render.
 */
const { camera, clip, device, lens, photo } =
  jest.requireMock<typeof CameraMock>('@/platform/CameraView');
const { allowed } = jest.requireMock<typeof PermissionsMock>('@/platform/cameraPermissions');
const toasts = collectToasts();
const appListeners: ((state: AppStateStatus) => void)[] = [];
const onMediaConfirmed = jest.fn();

/**
 * The async variant lets promises settle between the timers, which the stores need to get from one
 * step to the next. The default of half a second counts towards a running clip.
 */
const wait = (milliseconds = 500) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const press = async (label: string) => {
  fireEvent.press(screen.getByLabelText(label));
  await wait();
};
/**
 * The state is set before the listeners are called, so code that reads `currentState` and code
 * that listens agree. No time passes here.
 */
const switchTo = (state: AppStateStatus) => {
  AppState.currentState = state;
  act(() => appListeners.forEach((listener) => listener(state)));
};
const tap = async (text: string) => {
  fireEvent.press(screen.getByText(text));
  await wait();
};

/**
 * The first wait lets the opening delay pass. The mocked camera does not report on its own that it
 * is ready, so this is done by hand; without it the controls would not show. Params given by a
 * test win over the default handler.
 */
async function open(params: object = {}) {
  const opened = renderOnStack((props: RouteScreenProps<'Capture'>) => (
    <CameraScreen {...props} route={{ ...props.route, params: { onMediaConfirmed, ...params } }} />
  ));
  await wait();
  act(() => lens.props.onReady());
  await wait();
  return opened;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // Emptied in place, because the mock holds on to this very array.
  mockWriting.length = 0;
  // The microphone comes first, the camera second.
  allowed.now = ['granted', 'granted'];
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    appListeners.push(listener);
    return { remove() {} } as never;
  });
});
afterEach(() => jest.useRealTimers());

// The second tap falls while the file is still being written, the third after it was handed over.
// Neither may lead to another file or another call.
test('a photo that is used twice is handed over once, with the filter that is shown', async () => {
  await open();
  await press('Take photo');
  await press('Inkwell');
  await tap('Use photo');
  await tap('Use photo');
  expect(onMediaConfirmed).not.toHaveBeenCalled();
  expect(mockWriting).toHaveLength(1);
  mockWriting[0]!({ uri: 'file:///inkwell.jpg', width: 1200, height: 1600 });
  await wait();
  await tap('Use photo');
  // The uri is that of the written file. `toEqual` treats an undefined `path` like a missing one.
  const media = { ...photo, type: 'image/jpeg', path: undefined, uri: 'file:///inkwell.jpg' };
  expect(onMediaConfirmed.mock.calls).toEqual([[media]]);
  expect(screens.navigate.mock.calls).toEqual([['Compose', { media, portrait: undefined }]]);
});

// Works on the store alone, as a swipe is hard to stop halfway on a screen. `confirm` is called
// while the picture turns and must wait, without handing over anything, until the turn ends.
test('a photo that is used during a swipe gets the filter that it ends at', async () => {
  const store = createCaptureStore({ onMediaConfirmed });
  store.review({ ...photo, type: 'image/jpeg' });
  store.setTurning(true);
  void store.confirm();
  await wait();
  expect(onMediaConfirmed).not.toHaveBeenCalled();
  // The new filter is set before the turn ends, so the waiting `confirm` finds it.
  store.setFilter('Reyes');
  store.setTurning(false);
  await wait();
  expect(mockWriting).toHaveLength(1);
});

test('a filter has nothing to do with the photo after the next', async () => {
  await open();
  await press('Take photo');
  await press('Aden');
  await tap('Use photo');
  await tap('Retake');
  await press('Take photo');
  // The file of the first photo arrives when the second is already on show. It must not be handed
  // over, and the second photo goes out unfiltered.
  mockWriting[0]!({ uri: 'file:///aden.jpg' });
  await wait();
  expect(onMediaConfirmed).not.toHaveBeenCalled();
  await tap('Use photo');
  expect(onMediaConfirmed.mock.calls).toEqual([[{ ...photo, type: 'image/jpeg' }]]);
});

// The tap on "Photo" during the recording must not change the mode.
test('a clip lasts as long as the button is held, and begins with photos', async () => {
  await open();
  fireEvent(screen.getByLabelText('Take photo'), 'longPress');
  await wait(3000);
  await tap('Photo');
  expect(lens.props.mode).toBe('video');
  fireEvent(screen.getByLabelText('Stop recording'), 'pressOut');
  await wait();
  await tap('Use video');
  // The 3000 ms of the hold and the 500 ms that `tap('Photo')` waits make 3500.
  const media = { ...clip, type: 'video/mp4', duration: 3500 };
  expect(onMediaConfirmed.mock.calls).toEqual([[media]]);
  expect(camera.takePhoto).not.toHaveBeenCalled();
});

// Recorded time: 0.5 s after "Record" and 5 s of waiting make 5.5 s. The pause adds nothing,
// though a minute goes by. The 0.5 s after "Resume" bring it to 6 s, which the clock shows.
// Another 6 s would make 12, so the limit of 10 must end the clip on the way.
test('the limit ends a clip, which is kept; its pauses do not count', async () => {
  const settings = { max_video_length: 10 } as never;
  jest.spyOn(serviceLocator.config, 'settings', 'get').mockReturnValue(settings);
  await open({ mode: 'video' });
  await press('Record');
  await wait(5000);
  await press('Pause');
  await wait(60_000);
  await press('Resume');
  expect(screen.getByText('00:06')).toBeTruthy();
  expect(camera.stopRecording).not.toHaveBeenCalled();
  await wait(6000);
  expect(camera.stopRecording).toHaveBeenCalledTimes(1);
  await tap('Use video');
  const [{ duration }] = onMediaConfirmed.mock.calls[0];
  // The clip may end slightly before the limit but not after it.
  expect(duration).toBeGreaterThan(9000);
  expect(duration).toBeLessThanOrEqual(10_000);
});

// The error is raised by the lens and not by a tap. The second press finds the button labelled
// "Record" again, which shows that the store has left the recording state.
test('a recording that breaks off says so, and the next one can begin', async () => {
  await open({ mode: 'video' });
  await press('Record');
  act(() => lens.recording!.onError(new Error('No space')));
  expect(toasts).toHaveLength(1);
  await press('Record');
  expect(camera.startRecording).toHaveBeenCalledTimes(2);
});

test('whoever leaves ends the recording, and hears no more of it', async () => {
  const { navigation } = await open({ mode: 'video' });
  await press('Record');
  act(() => navigation.goBack());
  await wait();
  expect(camera.stopRecording).toHaveBeenCalledTimes(1);
});

// Goes straight to "background" without "inactive", so the clip is ended by the camera turning off
// and not by the listener for "inactive".
test('the camera is off under another screen and in another app, and the clip is kept', async () => {
  const { navigation } = await open({ mode: 'video' });
  expect(lens.props.isActive).toBe(true);
  await press('Record');
  switchTo('background');
  expect(lens.props.isActive).toBe(false);
  switchTo('active');
  await wait();
  expect(screen.getByText('Use video')).toBeTruthy();
  await tap('Retake');
  expect(lens.props.isActive).toBe(true);
  act(() => navigation.navigate('First'));
  await wait();
  expect(lens.props.isActive).toBe(false);
});

// The clip must already be ended at "inactive", before "background" comes. The later changes of
// state must leave it as it is, ready to be used.
test('a clip is written to its end while an iPhone still lets the app do so', async () => {
  await open({ mode: 'video' });
  await press('Record');
  switchTo('inactive');
  expect(camera.stopRecording).toHaveBeenCalledTimes(1);
  switchTo('background');
  switchTo('active');
  await wait();
  await tap('Use video');
  expect(onMediaConfirmed).toHaveBeenCalledTimes(1);
});

// Two presses lead from "off" over "auto" to "on". The second lens has neither flash nor HDR: the
// control goes and the prop turns false, yet both settings are back with the first lens, and the
// photo is taken with "on".
test('what the present lens lacks is neither shown nor forgotten', async () => {
  await open();
  await press('Flash: off');
  await press('Flash: auto');
  await press('HDR');
  expect(lens.props.hdr).toBe(true);
  Object.assign(device, { hasFlash: false, supportsHdr: false });
  await press('Switch camera');
  expect(screen.queryByLabelText('Flash: on')).toBeNull();
  expect(lens.props).toMatchObject({ side: 'front', hdr: false });
  // Also puts the shared device back as it was for the tests that follow.
  Object.assign(device, { hasFlash: true, supportsHdr: true });
  await press('Switch camera');
  expect(lens.props.hdr).toBe(true);
  await press('Take photo');
  expect(camera.takePhoto).toHaveBeenCalledWith('on');
});

// Does not use `open`, since without permission there is no lens to report ready. The return to
// the app makes the screen look at the permissions again. The microphone stays denied, so the
// camera runs without sound.
test('whoever allows the camera in the settings comes back to it', async () => {
  allowed.now = ['denied', 'denied'];
  renderOnStack(CameraScreen);
  await wait();
  expect(screen.getByText('Settings')).toBeTruthy();
  allowed.now = ['denied', 'granted'];
  switchTo('background');
  switchTo('active');
  await wait();
  expect(screen.queryByText('Settings')).toBeNull();
  expect(lens.props.hasSound).toBe(false);
});

// The camera is already granted and the microphone undecided. That the lens ends up with sound
// shows that the question was asked.
test('whoever was asked for the camera alone is asked for the sound of their clips', async () => {
  allowed.now = ['not-determined', 'granted'];
  await open({ mode: 'video' });
  expect(lens.props.hasSound).toBe(true);
});

// 40 by 30 is wider than high and is refused with a message; 30 by 40 goes through. The `mime` of
// the picked file becomes the `type` of the media.
test('a wide picture is no moment', async () => {
  const gallery = jest.spyOn(serviceLocator.resolve('attachment'), 'gallery');
  const picked = { uri: 'file:///picked.jpg', type: 'image', mime: 'image/png' };
  await open({ portrait: true });
  gallery.mockResolvedValue({ ...picked, width: 40, height: 30 } as never);
  await press('Photo & Video Library');
  expect(toasts).toEqual(['Selected media is not portrait']);
  gallery.mockResolvedValue({ ...picked, width: 30, height: 40 } as never);
  await press('Photo & Video Library');
  await tap('Use photo');
  const media = { ...picked, type: 'image/png', width: 30, height: 40 };
  expect(screens.navigate).toHaveBeenCalledWith('Compose', { media, portrait: true });
});

test('a photo is not lost to another one that comes late from the cloud', async () => {
  const gallery = jest.spyOn(serviceLocator.resolve('attachment'), 'gallery');
  // The executor of a promise runs at once, so `arrive` is set before anything uses it.
  let arrive!: (picked: never) => void;
  gallery.mockReturnValueOnce(new Promise((resolve) => void (arrive = resolve)));
  await open();
  await press('Photo & Video Library');
  await press('Take photo');
  arrive({ uri: 'file:///late.jpg', type: 'image', mime: 'image/jpeg' } as never);
  await wait();
  await tap('Use photo');
  expect(onMediaConfirmed).toHaveBeenCalledWith(expect.objectContaining({ uri: photo.uri }));
});
