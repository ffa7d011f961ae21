/*
 * Writes 5,000 token movements straight into the sandbox's state, then has a signed-in phone open
 * the list of them and scroll to its end. The frames of that scrolling become the report.
 */
import { SampleNetwork } from '../sandbox/data/SampleNetwork';
import { createSandbox } from '../sandbox/server';
import type { SandboxState } from '../sandbox/state';
import { describeFrames, scrollList } from './scrollList';
import { createSession, startMembersPhone } from './session';

const MOVEMENTS = 5000;
const MOVEMENT = '[data-testid=movement]';
/** Between two movements, in seconds: some ten stand below each day. */
const PAUSE = 8000;

/** How smoothly a member reads back through all that ever moved their tokens. */
export async function measureLedger(website: string): Promise<Record<string, string>> {
  const sandbox = await createSandbox({ website });
  // Comes before the phone opens the page, so that its first request already finds the whole
  // history.
  addMovements(sandbox.state);
  const phone = await startMembersPhone(await createSession(sandbox.url, 'ada'));
  await phone.open(`${sandbox.url}wallet/tokens/transactions`, MOVEMENT);
  await phone.run(scrollList, { selector: MOVEMENT, isFirstScreen: true });
  const frames = await phone.measureFrames(scrollList, {
    selector: MOVEMENT,
    isFirstScreen: false,
  });
  await phone.stop();
  await sandbox.close();
  return describeFrames(frames, 'ledger');
}

/** Payments to and from other members, and between them rewards. */
function addMovements(state: SandboxState): void {
  const network = new SampleNetwork(state);
  const { random } = network;
  const ada = network.member('ada');
  const others = ['hana', 'kofi', 'linus', 'mateo'].map((name) => network.member(name));
  // 5,000 times 8,000 seconds reach back some 463 days. The last movement falls 8,000 seconds
  // before now, so none lies in the future.
  const start = state.now() - MOVEMENTS * PAUSE;
  for (let index = 0; index < MOVEMENTS; index++) {
    const movement = {
      guid: state.newGuid(),
      amount: random.below(100_000) / 1e3,
      time_created: start + index * PAUSE,
    };
    // Both are taken, ada and the other member; the order in which they come decides who pays.
    const [sender_guid, receiver_guid] = random.some([ada, random.pick(others)], 2) as [
      string,
      string,
    ];
    // Indexes 0, 3, 6 and so on become rewards, 1,667 of them; the other 3,333 are payments.
    if (index % 3 === 0) {
      state.tokenLedger.add({ ...movement, member_guid: ada, type: 'engagement' });
    } else {
      state.wires.add({
        ...movement,
        sender_guid,
        receiver_guid,
        method: 'offchain',
        recurring: false,
      });
    }
  }
}
