/*
 * Runs the picture code against a fake graphics context that queues the values drawn and passes
 * them on only while the app is active. A snapshot names its file after everything passed on so
 * far, so the name of a file tells what had been drawn by then.
 */
import { AppState, type AppStateStatus } from 'react-native';

import { openGlPicture } from './glPicture';

/** What the graphics card has been given. Its library holds back what nobody waits for. */
const mockDrawn: unknown[] = [];
const mockCreateContext = () => {
  const waiting: unknown[] = [];
  const send = () => {
    if (AppState.currentState === 'active') mockDrawn.push(...waiting.splice(0));
  };
  const calls: Record<string, unknown> = {
    endFrameEXP: send,
    getProgramParameter: () => (send(), true),
    getAttribLocation: () => (send(), 0),
    getUniformLocation: () => (send(), {}),
    uniform4fv: (_: unknown, values: Float32Array) => waiting.push(...values),
  };
  // The context comes out of an async function, so its `then` must be undefined: with a function
  // there, `await` would take it for a promise and never go on.
  return new Proxy(
    {},
    { get: (_, name) => (name === 'then' ? undefined : (calls[String(name)] ?? (() => ({})))) },
  );
};
jest.mock('expo-gl', () => ({
  GLView: {
    createContextAsync: async () => mockCreateContext(),
    takeSnapshotAsync: async () => ({ uri: `file:///${mockDrawn.join()}.jpg` }),
  },
}));

beforeEach(() => void (AppState.currentState = 'active'));

test('each file holds what was drawn for it', async () => {
  const picture = await openGlPicture({ uri: 'file:///0.jpg', width: 2, height: 1 }, '');
  expect((await picture.write([1])).uri).toBe('file:///1.jpg');
  expect((await picture.write([2])).uri).toBe('file:///1,2.jpg');
});

test('a file that is asked for behind another app is drawn once the member is back', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const switchTo = (state: AppStateStatus) => {
    AppState.currentState = state;
    listen.mock.calls.forEach(([, tell]) => tell(state));
  };
  const picture = await openGlPicture({ uri: 'file:///0.jpg', width: 2, height: 1 }, '');
  switchTo('background');
  const written = picture.write([3]);
  await new Promise(setImmediate);
  switchTo('active');
  // The values of the test before are still in the list, so only the end of the name counts.
  expect((await written).uri).toMatch(/3.jpg$/);
});
