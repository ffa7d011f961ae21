/*
 * Checks that JoinMembership takes no payment twice, at a price that was not seen, or while it is
 * unknown whether the viewer has joined. Each test prepares tiers and payments in the state of the
 * sandbox, renders the view, and then looks at the button, the texts, the toasts or the payments
 * that were sent. Changing the sandbox does not tell the view anything: it finds out by asking the
 * server or by an event. The confirmation is mocked, so a test sets its answer before it presses
 * the button.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { observable, runInAction } from 'mobx';

import { confirm } from '@/kit/sheets/Confirm';
import { UserModel } from '@/models/entities/UserModel';
import { addMember } from '../../../testing/addPosts';
import { collectToasts } from '../../../testing/collectToasts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import JoinMembership from './JoinMembership';

jest.mock('@/kit/cards/StripeCardSelector', () => ({ StripeCardSelector: () => null }));
// Gives undefined unless a test has set an answer, so no press is confirmed by accident.
jest.mock('@/kit/sheets/Confirm', () => ({ confirm: jest.fn() }));

/**
 * Jest moves its mock calls above the other code and lets their factories use only outside
 * variables whose names begin with "mock". The box is read inside the hook, at render time, when
 * it already exists.
 */
const mockIsInUse = observable.box(true);
jest.mock('@/platform/useIsAppInUse', () => ({ useIsAppInUse: () => mockIsInUse.get() }));

const sandbox = sandboxFor();
const toasts = collectToasts();

/** As a channel shows it that was opened before its visitor joined. */
function openTab() {
  const { members, tiers, wires } = sandbox.state;
  const { guid } = members.lookUp('ines')!;
  const [tier] = tiers.of(guid);
  const payment = { method: 'offchain', amount: Number(tier!.tokens), recurring: true } as const;
  // Ada pays before the view is rendered, while the tiers in the route carry no sign of it. Only
  // the server can tell the view.
  wires.send(members.lookUp('ada')!.guid, guid, payment);
  const user = UserModel.create({ guid, username: 'ines' });
  const params = { user, tiers: [{ ...tier!, has_tokens: true }] };
  renderOnStack(() => <JoinMembership route={{ params }} />);
}

test('who has joined meanwhile cannot pay for the same membership again', async () => {
  openTab();
  const join = screen.getByRole('button', { name: 'Join Membership' });
  // Checked before the answer is there: the button must not be open to a press while the question
  // is still out. The same check after the text has appeared covers the state that follows.
  expect(join).toBeDisabled();
  await screen.findByText('You are already a member');
  expect(join).toBeDisabled();
});

test('a payment that arrives after its view was left is known to the next one', async () => {
  const { tiers, members, wires } = sandbox.state;
  const { guid } = members.lookUp('kofi')!;
  const user = UserModel.create({ guid, username: 'kofi' });
  const [tier] = tiers.of(guid);
  renderOnStack(() => <JoinMembership route={{ params: { user, tiers: tiers.of(guid) } }} />);
  const join = screen.getByRole('button', { name: 'Join Membership' });
  // Enabled means that the first question to the server has been answered, and that ada was not a
  // member then. Paying earlier could let that first answer already contain the membership.
  await waitFor(() => expect(join).toBeEnabled());
  const payment = { method: 'offchain', amount: Number(tier!.tokens), recurring: true } as const;
  wires.send(members.lookUp('ada')!.guid, guid, payment);
  // The event stands for a payment made in a view that has since been left. The payment in the
  // line before changes only the server, so without the event the open view would have no reason
  // to ask again.
  act(() => void UserModel.events.emit('joinedMembership', user));
  await screen.findByText('You are already a member');
  expect(join).toBeDisabled();
});

test('who has joined on another device while the view was open does not pay again', async () => {
  const { tiers, members, wires } = sandbox.state;
  const { guid } = members.lookUp('noor')!;
  const ada = members.lookUp('ada')!.guid;
  const fields = { name: 'Friends', description: '', usd: '5', has_usd: true, has_tokens: true };
  const tier = tiers.create(guid, { ...fields, public: true });
  const user = UserModel.create({ guid, username: 'noor' });
  renderOnStack(() => <JoinMembership route={{ params: { user, tiers: [tier] } }} />);
  const join = screen.getByRole('button', { name: 'Join Membership' });
  await waitFor(() => expect(join).toBeEnabled());
  // Sent without an event, as from another device, so the view still offers the button and has to
  // find out after the press.
  wires.send(ada, guid, { method: 'offchain', amount: Number(tier.tokens), recurring: true });
  // Counted after the payment from the other device, so any difference at the end would come from
  // the press.
  const before = wires.of(ada).length;
  jest.mocked(confirm).mockResolvedValueOnce(true);
  fireEvent.press(join);
  await screen.findByText('You are already a member');
  expect(wires.of(ada)).toHaveLength(before);
});

test('who leaves while it is found out whether they have joined hears that they have paid', async () => {
  const { members, tiers, wires } = sandbox.state;
  const ada = members.lookUp('ada')!.guid;
  const guid = addMember(sandbox.state);
  const fields = { name: 'Friends', description: '', usd: '5', has_usd: true, has_tokens: true };
  const tier = tiers.create(guid, { ...fields, public: true });
  const user = UserModel.create({ guid, username: members.get(guid).username });
  renderOnStack(() => <JoinMembership route={{ params: { user, tiers: [tier] } }} />);
  const join = screen.getByRole('button', { name: 'Join Membership' });
  await waitFor(() => expect(join).toBeEnabled());
  const path = 'api/v3/wire/supporttiers/*';
  // Added once the first load is over, so the delay falls on the question that follows the press.
  // Its 300 milliseconds leave time to take the view away before the answer.
  sandbox.faults.add({ path, delay: 300, times: 1 });
  const { length } = sandbox.requests;
  jest.mocked(confirm).mockResolvedValueOnce(true);
  fireEvent.press(join);
  // Waits until the request is really out. Unmounting sooner would test leaving before the
  // question, not during it.
  await waitFor(() => expect(sandbox.requests.length).toBeGreaterThan(length));
  screen.unmount();
  // With the view gone, a toast is the one place left where the member can learn of the payment.
  await waitFor(() => expect(toasts).toEqual(['Your payment has arrived.']));
  // Filtered by the receiver, as ada may have paid others. Exactly one shows that the payment was
  // made and was not repeated.
  expect(wires.of(ada).filter(({ receiver_guid }) => receiver_guid === guid)).toHaveLength(1);
});

test('who comes back to the app sees what a membership costs by now, and pays nothing unseen', async () => {
  const { tiers, members, wires } = sandbox.state;
  const guid = addMember(sandbox.state);
  const fields = { name: 'Friends', description: '', usd: '5', has_usd: true, has_tokens: true };
  const tier = tiers.create(guid, { ...fields, public: true });
  const user = UserModel.create({ guid, username: members.get(guid).username });
  // The tier is passed as a copy. Otherwise the new price set below would change the route's own
  // object too, and the view could show it without having asked the server.
  renderOnStack(() => <JoinMembership route={{ params: { user, tiers: [{ ...tier }] } }} />);
  await screen.findByText(/^4 Tokens/);
  const join = screen.getByRole('button', { name: 'Join Membership' });
  await waitFor(() => expect(join).toBeEnabled());
  let agree!: (isSure: boolean) => void;
  // Left open on purpose, so that the price can change while the member is still being asked to
  // confirm.
  const answer = new Promise<boolean>((resolve) => (agree = resolve));
  jest.mocked(confirm).mockReturnValueOnce(answer);
  fireEvent.press(join);
  tier.tokens = '7.5';
  // Leaving the app and coming back, each in its own act so that both states are rendered. A
  // single act could merge them into no change at all.
  for (const isInUse of [false, true]) act(() => runInAction(() => mockIsInUse.set(isInUse)));
  await screen.findByText(/^7.5 Tokens/);
  // The member agrees when the view already shows 7.5, but what they were asked about was 4, so
  // this must not count as consent to the new price.
  agree(true);
  // Without waiting for the end of the attempt, the check for a missing payment could pass merely
  // because it came too early.
  await waitFor(() => expect(join).not.toBeBusy());
  const paid = wires.of(members.lookUp('ada')!.guid).map(({ receiver_guid }) => receiver_guid);
  expect(paid).not.toContain(guid);
  expect(toasts).toEqual(['The price has changed. You have not paid yet.']);
});

// Here ada has in fact paid, as openTab sees to it, but the question fails. The button is gone
// altogether, not just disabled, and trying again is what is offered.
test('nobody pays while it is unknown whether they have joined', async () => {
  sandbox.faults.add({ path: 'api/v3/wire/supporttiers/*', status: 500, times: 1 });
  openTab();
  await screen.findByText('Try again');
  expect(screen.queryByText('Join Membership')).toBeNull();
});
