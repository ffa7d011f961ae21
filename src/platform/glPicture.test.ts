import { openGlPicture } from './glPicture';

/** What the graphics card has been given. Its library holds back what nobody waits for. */
const mockDrawn: unknown[] = [];
const mockCreateContext = () => {
  const waiting: unknown[] = [];
  const send = () => void mockDrawn.push(...waiting.splice(0));
  const calls: Record<string, unknown> = {
    endFrameEXP: send,
    getProgramParameter: () => (send(), true),
    getAttribLocation: () => (send(), 0),
    getUniformLocation: () => (send(), {}),
    uniform4fv: (_: unknown, values: Float32Array) => waiting.push(...values),
  };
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

test('each file holds what was drawn for it', async () => {
  const picture = await openGlPicture({ uri: 'file:///0.jpg', width: 2, height: 1 }, '');
  expect((await picture.write([1])).uri).toBe('file:///1.jpg');
  expect((await picture.write([2])).uri).toBe('file:///1,2.jpg');
});
