/*
 * Tests the offer card together with its model against a sandbox server, signed in as `ada`. An
 * offer is made in the state of the sandbox and read back over the API, so the model is built from
 * a served record. The tests then change the model, the server's state or the next answer of the
 * server, press a button, and look at the text, the buttons and the toasts. Tests that sign in
 * somebody else have to sign `ada` in again, since the helpers make offers to her.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import * as sheets from '@/kit/sheets/Confirm';
import { collectToasts } from '../../../testing/collectToasts';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { SupervelmRequest } from './SupervelmRequest';
import { SupervelmRequestModel } from './SupervelmRequestModel';
import { SupervelmRequestStatus as Status } from './SupervelmRequestStatus';

// The post is drawn as nothing, so the buttons found are those of the card.
jest.mock('@/posts/activity/Activity', () => ({ Activity: () => null }));
// The automatic mock of `confirm` returns undefined, which counts as a no; a test that wants a yes
// has to set it up.
jest.mock('@/kit/sheets/Confirm');

const sandbox = sandboxFor('ada');
const toasts = collectToasts();
const guidOf = (username: string) => sandbox.state.members.lookUp(username)!.guid;
const LIVE = 3;
const ERROR = 'Sorry, it looks like there was an error.';

const show = (request: SupervelmRequestModel, outbound?: boolean) =>
  render(<SupervelmRequest outbound={outbound} request={request} />, { wrapper: InScreen });

/**
 * Lists the ids in the order of the tree, so the expected arrays depend on accept standing before
 * decline.
 */
const getButtons = () =>
  screen.queryAllByTestId(/Button$/).map(({ props }) => props.testID as string);

/** An open offer to the viewer, as the server sends it. */
async function receiveOffer(replyType = 0): Promise<SupervelmRequestModel> {
  const { posts, supervelms } = sandbox.state;
  const sender = guidOf('ruth');
  // The post belongs to the sender, who therefore needs at least one.
  const { guid } = supervelms.offer(sender, posts.ofOwner(sender, sender)[0]!.guid, {
    receiver_guid: guidOf('ada'),
    payment_amount: 5,
    payment_method: 0,
    reply_type: replyType,
    twitter_required: false,
  });
  return readOffer(guid);
}

async function readOffer(guid: string): Promise<SupervelmRequestModel> {
  const [record] = await serviceLocator.api.get<[object]>(`api/v3/supervelm/${guid}`);
  return SupervelmRequestModel.create(record);
}

// A fault that a test has set up but not used up would otherwise hit the next one.
beforeEach(() => sandbox.faults.clear());

const answers = ['acceptButton', 'rejectButton'];
const DAY = 86_400;

// `age` is the time in seconds since the offer was made, and `outbound` is a prop of the card; the
// other changes are fields of the model. An age of 7 * 86,400 - 3,600 = 601,200 leaves 3,600
// seconds of the seven days, which reads as an hour.
test.each<[what: string, changes: object, text: string, buttons: string[]]>([
  ['open', {}, 'Expires: 7 days', answers],
  ['one hour before its end', { age: 7 * DAY - 3600 }, 'Expires: an hour', answers],
  ['too old', { age: 7 * DAY + 1 }, 'Expired', []],
  ['to somebody else', { receiver_guid: '1' }, 'Expires: 7 days', []],
  ['of the viewer, in their list', { outbound: true }, 'Expires: 7 days', []],
  ['for a post that is gone', { entity: null }, 'Post is unavailable', ['rejectButton']],
  [
    'live, for a post that is gone',
    { entity: null, reply_type: LIVE },
    'Post is unavailable',
    answers,
  ],
  ['accepted', { status: Status.ACCEPTED, reply_activity_guid: '3' }, 'Accepted', ['viewButton']],
  ['accepted live', { status: Status.ACCEPTED }, 'Accepted', []],
  ['declined', { status: Status.REJECTED }, 'Declined', []],
  ['unpaid', { status: Status.FAILED_PAYMENT }, 'Payment Failed', []],
])('an offer that is %s', async (_, changes, text, buttons) => {
  const request = await receiveOffer();
  const { age = 0, outbound, ...fields } = changes as { age?: number; outbound?: boolean };
  // Rounding up puts the start less than a second late, so a new offer has its full seven days
  // left when it is drawn. The one second beyond seven days in the `too old` case outweighs this.
  request.assign({ ...fields, created_timestamp: Math.ceil(Date.now() / 1000) - age });
  show(request, outbound);
  screen.getByText(text);
  expect(getButtons()).toEqual(buttons);
});

// Method 0 is shown in dollars and 1 in tokens. 999,999 has to round up into the next unit, to
// `1m` and not `1000k`.
test.each([
  [{ payment_amount: 12.5, payment_method: 0 }, '$12.5'],
  [{ payment_amount: 1500, payment_method: 1 }, '1.5k token'],
  [{ payment_amount: 999_999, payment_method: 1 }, '1m token'],
])('%j reads %s', (fields, text) => {
  expect(SupervelmRequestModel.create(fields).formattedAmount).toBe(text);
});

test('a declined offer is over once the server knows', async () => {
  const request = await receiveOffer();
  show(request);
  // The server refuses once. The model then reads the offer again, finds it still open and leaves
  // both buttons in place.
  sandbox.faults.add({ path: 'api/v3/supervelm/*/reject', status: 500, times: 1 });
  fireEvent.press(screen.getByTestId('rejectButton'));
  await waitFor(() => expect(toasts).toContain(ERROR));
  expect(getButtons()).toEqual(answers);

  // Here the server does decline, but its answer gets lost. Reading the offer shows the wanted
  // status, so this counts as a success.
  sandbox.faults.add({ path: 'api/v3/supervelm/*/reject', loseAnswer: true, times: 1 });
  fireEvent.press(screen.getByTestId('rejectButton'));
  await screen.findByText('Declined');
  expect(toasts.at(-1)).toBe('rejected');
  expect(sandbox.state.supervelms.get(request.guid).status).toBe(Status.REJECTED);
});

// The last column is the toast. Only an offer that already has the status the member asked for is
// reported as a success; the others show their new state along with the error.
test.each([
  ['declined', { status: Status.REJECTED }, 'Declined', [], 'rejected'],
  ['revoked', { status: Status.REVOKED }, 'Revoked', [], ERROR],
  [
    'accepted',
    { status: Status.ACCEPTED, reply_activity_guid: '3' },
    'Accepted',
    ['viewButton'],
    ERROR,
  ],
])('an offer that was %s meanwhile says so', async (_, changes, text, buttons, toast) => {
  const request = await receiveOffer();
  show(request);
  // Changes the server's copy alone, so the card still offers its buttons when one is pressed.
  Object.assign(sandbox.state.supervelms.get(request.guid), changes);
  fireEvent.press(screen.getByTestId('rejectButton'));
  await screen.findByText(text);
  expect(getButtons()).toEqual(buttons);
  await waitFor(() => expect(toasts.at(-1)).toBe(toast));
});

test('an offer is no business of the account that takes over while it is declined', async () => {
  const request = await receiveOffer();
  // The delay keeps the request under way while the account changes.
  sandbox.faults.add({ path: 'api/v3/supervelm/*/reject', delay: 2000, times: 1 });
  const declining = request.reject();
  await signIn('hana');
  await declining;
  // This is the address for reading the offer. A second request to it would mean that the model
  // had looked up the offer for the new account.
  const path = `api/v3/supervelm/${request.guid}`;
  // Ada has read it before.
  expect(sandbox.requests.filter((each) => each.path === path)).toHaveLength(1);
  await signIn('ada');
});

test('an offer that is answered on one screen is over on the others', async () => {
  const request = await receiveOffer();
  show(request);
  // A second model of the same offer. The card shows the first, and learns of the answer only
  // because it follows changes.
  const other = await readOffer(request.guid);
  await act(() => other.reject());
  screen.getByText('Declined');
});

test('a live reply is accepted after a question, and not if the server refuses', async () => {
  const request = await receiveOffer(LIVE);
  show(request);
  const accept = async (isSure: boolean) => {
    // Set before the press, because the handler asks at once. It holds for one question.
    jest.mocked(sheets.confirm).mockResolvedValueOnce(isSure);
    await act(() => new Promise((resolve) => setTimeout(resolve, 450)));
    fireEvent.press(screen.getByTestId('acceptButton'));
  };
  const isAccepted = () => sandbox.state.supervelms.get(request.guid).status === Status.ACCEPTED;

  // A no must leave the offer open, or the next press would find no button. The fault is added
  // only afterwards and meets the first request that is sent.
  await accept(false);
  sandbox.faults.add({ path: 'api/v3/supervelm/*/accept-live', status: 500, times: 1 });
  await accept(true);
  await waitFor(() => expect(toasts.at(-1)).toBe(ERROR));
  // Neither the server nor the model may have moved on, so that the last press can still accept.
  expect([isAccepted(), request.status]).toEqual([false, Status.CREATED]);

  await accept(true);
  await screen.findByText('Accepted');
  expect(isAccepted()).toBe(true);
});
