/*
 * Multiplies the reader's sample notifications in the sandbox's state, then has a signed-in phone
 * open the list and scroll from the second screenful to the end, and reports the frames.
 */
import { createSandbox } from '../sandbox/server';
import type { SandboxState } from '../sandbox/state';
import { describeFrames, scrollList } from './scrollList';
import { createSession, startMembersPhone } from './session';

const READER = 'ada';
const NOTIFICATION = '[data-testid=notification]';
/** How often all the samples have come before, and how long ago each time, in seconds. */
const REPEATS = 30;
/**
 * That is 3,456,000 seconds, or 40 days; the thirtieth repeat lies 1,200 days back.
 */
const PAUSE = 40 * 24 * 60 * 60;

/** How smoothly a member reads back through a thousand notifications of all kinds. */
export async function measureNotifications(website: string): Promise<Record<string, string>> {
  const sandbox = await createSandbox({ website });
  repeatNotifications(sandbox.state);
  const phone = await startMembersPhone(await createSession(sandbox.url, READER));
  await phone.open(`${sandbox.url}notifications`, NOTIFICATION);
  await phone.run(scrollList, { selector: NOTIFICATION, isFirstScreen: true });
  const frames = await phone.measureFrames(scrollList, {
    selector: NOTIFICATION,
    isFirstScreen: false,
  });
  await phone.stop();
  await sandbox.close();
  return describeFrames(frames, 'notifications');
}

/**
 * Ten samples would gain 300 copies. Those of one repeat are all moved by the same time, so they
 * keep their order and distances.
 */
function repeatNotifications(state: SandboxState): void {
  const samples = state.notifications.of(state.members.lookUp(READER)!.guid);
  for (let repeat = 1; repeat <= REPEATS; repeat++) {
    for (const sample of samples) {
      const guid = state.newGuid();
      // The sample is spread first, so that the new guid, urn and time replace its own. Otherwise
      // the copies would share one identity.
      state.notifications.add({
        ...sample,
        guid,
        urn: `urn:notification:${guid}`,
        created_timestamp: sample.created_timestamp - repeat * PAUSE,
      });
    }
  }
}
