/*
 * Checks that two holders of the screen do not disturb each other: the fake library keeps the tags
 * in a set, where a missing tag counts as one too.
 */
import { setKeepAwake } from './keepAwake';

jest.unmock('./keepAwake');

const mockHeld = new Set<string | undefined>();
jest.mock('expo-keep-awake', () => ({
  // Without an await inside, the body has run by the time the call returns, so the test need not
  // wait.
  activateKeepAwakeAsync: async (tag?: string) => void mockHeld.add(tag),
  deactivateKeepAwake: async (tag?: string) => void mockHeld.delete(tag),
}));

test('the camera keeps the screen on, also after a clip was played and taken anew', () => {
  setKeepAwake(true, 'camera');
  setKeepAwake(true);
  setKeepAwake(false);
  expect(mockHeld.size).toBe(1);
  setKeepAwake(false, 'camera');
  expect(mockHeld.size).toBe(0);
});
