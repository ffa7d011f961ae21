/*
 * Drives each way of paying by card against a sandbox whose payment requests can fail, come late
 * or lose their answer, and compares what was charged with what the member was told. An entry of
 * FORMS fills in a form and returns what its button would call; strike places a fault,
 * letLastArrive sends the lost request after all, and countCharges is read before and after.
 * Shared cases run over all forms. The tests after them use a tip to look at toasts, at leaving
 * the form and at a change of account.
 */
import { renderHook, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { createComposeStore } from '@/composer/store/createComposeStore';
import { PaymentType, ReplyType } from '@/composer/store/SupervelmOffer';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { UserModel } from '@/models/entities/UserModel';
import { collectToasts } from '../../testing/collectToasts';
import { sandboxFor } from '../../testing/sandboxFor';
import { signIn } from '../../testing/signIn';
import { createBoostStore } from './composer/createBoostStore';
import { createJoinMembershipStore } from './memberships/createJoinMembershipStore';
import { payChannel } from './plans/payChannel';
import { createFabScreenStore } from './tips/createFabScreenStore';
import { usePaymentNews } from './usePaymentNews';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
// Whether a payment has arrived is asked for seconds on end.
jest.mock('es-toolkit/promise/delay', () => ({
  // Waits take a fifth of their time, 500 ms becoming 100, so they keep their order but the tests
  // end sooner.
  delay: (time: number) => new Promise((resolve) => setTimeout(resolve, time / 5)),
}));

const sandbox = sandboxFor();
const toasts = collectToasts();

const ada = () => sandbox.state.members.lookUp('ada')!.guid;
const find = (username: string) =>
  UserModel.create({ guid: sandbox.state.members.lookUp(username)!.guid, username });
const asCard = (id: string) => ({ id, card_brand: 'visa' });

/** All that members pay with a card. Each answers how to pay, as its button does. */
const FORMS: Record<string, (card: string) => () => Promise<unknown>> = {
  'a tip': (card) => {
    const tip = createFabScreenStore();
    tip.initialLoad(find('linus'), undefined, () => {});
    tip.setTab('usd');
    tip.setCard(asCard(card));
    tip.setAmount('4');
    return () => tip.wire.send();
  },
  'a boost': (card) => {
    const [post] = sandbox.state.posts.all();
    const boost = createBoostStore({
      boostType: 'post',
      entity: ActivityModel.create({ guid: post!.guid, ownerObj: { guid: post!.owner_guid } }),
    });
    boost.setSelectedCardId(card);
    return () => boost.createBoost();
  },
  'a membership': (card) => {
    const [tier] = sandbox.state.tiers.of(find('ines').guid);
    const membership = createJoinMembershipStore([tier!]);
    membership.setUser(find('ines'));
    // A new store starts with tokens, so one switch brings it to usd.
    membership.setPayMethod();
    membership.setCard(asCard(card));
    return () => membership.pay();
  },
  'a plan': (card) => {
    // Each opening starts with a member who does not have the plan.
    sandbox.state.members.lookUp('ada')!.zuro = false;
    const payment = { amount: 60, currency: 'usd', isMonthly: false, cardId: card } as const;
    return () => payChannel({ owner: find('velms'), plan: 'zuro', ...payment });
  },
  'a paid reply': (card) => {
    const post = createComposeStore();
    post.setText('How do you bake it?');
    post.supervelmRequest = {
      channel: find('ines'),
      payment_options: { amount: 12, payment_method_id: card, payment_type: PaymentType.cash },
      reply_type: ReplyType.text,
      twitter_required: false,
      terms_agreed: true,
    };
    // submit() answers with nothing on failure. Throwing the last toast makes this form fail like
    // the others, with a message that the tests can match.
    return async () => {
      const answer = await post.submit();
      // The composer tells of a failure itself.
      if (!answer) throw new Error(toasts.at(-1));
      return answer;
    };
  },
};

/**
 * Tips, memberships and plans end up as wires, while boosts and paid replies have lists of their
 * own. The sum fits every form, and tests compare it with an earlier count, as the sandbox may
 * already hold some.
 */
const countCharges = () => {
  const { boosts, supervelms, wires } = sandbox.state;
  const offers = supervelms.all().filter(({ sender_guid }) => sender_guid === ada());
  return wires.of(ada()).length + boosts.of(ada()).length + offers.length;
};

const PAYMENTS = [
  { method: 'POST', path: 'api/v2/wire/*' },
  { method: 'POST', path: 'api/v3/boosts' },
  { method: 'PUT', path: 'api/v3/newsfeed/activity' },
];
/**
 * The fault is placed on all three paths because a form uses just one of them. It strikes once, so
 * the next request there goes through.
 */
const strike = (fault: object) =>
  PAYMENTS.forEach((payment) => sandbox.faults.add({ ...payment, times: 1, ...fault }));

/** What the member has sent last, and was given up for lost, arrives after all. */
const letLastArrive = () => {
  // The last request that was not a GET is the payment. Its path and body are sent again, with PUT
  // for a reply and POST for the rest.
  const { method, path, body } = sandbox.requests.findLast((each) => each.method !== 'GET')!;
  const { api } = serviceLocator;
  return method === 'PUT' ? api.put(path, body as object) : api.post(path, body as object);
};

describe.each(Object.entries(FORMS))('%s', (_, open) => {
  // The last column is how often the member may be charged for the two presses together.
  test.each([
    ['the answer is lost', { loseAnswer: true }, 1],
    ['a gateway gives up, though the server has done it', { loseAnswer: true, delay: 200 }, 1],
    ['the line breaks before the server hears of it', { drop: true }, 0],
    ['the server refuses', { status: 400, body: { message: 'No' } }, 0],
    ['the server breaks down', { status: 500 }, 0],
    ['nothing happens', undefined, 1],
  ])('pressed twice while %s: charged as the member is told', async (_fault, fault, charges) => {
    const pay = open(sandbox.state.cards.add(ada(), 'visa'));
    const before = countCharges();
    if (fault) strike(fault);
    // Both calls start before either has finished, and allSettled keeps a rejection from hiding
    // the other result.
    const [first, second] = await Promise.allSettled([pay(), pay()]);
    expect(countCharges() - before).toBe(charges);
    // Resolving with undefined also means that nothing was bought, so success needs a value. The
    // second press may reject or give nothing, but must not report a payment.
    expect(first.status === 'fulfilled' && first.value !== undefined).toBe(charges === 1);
    expect(second.status === 'fulfilled' && second.value !== undefined).toBe(false);
  });

  test('what arrives after the member has heard of a failure is not paid again', async () => {
    const pay = open(sandbox.state.cards.add(ada(), 'visa'));
    const before = countCharges();
    strike({ drop: true });
    await expect(pay()).rejects.toThrow('Your payment has not arrived');
    await letLastArrive();
    // This attempt finds the late payment and succeeds without a charge, so the count stays at 1.
    // With that settled, the next press is a new payment and brings it to 2.
    await expect(pay()).resolves.toBeDefined();
    expect(toasts.join()).toContain('You have not paid again');
    expect(countCharges() - before).toBe(1);
    await pay();
    expect(countCharges() - before).toBe(2);
  });

  test('who has yet to confirm their address is told so once', async () => {
    const pay = open(sandbox.state.cards.add(ada(), 'visa'));
    strike({ status: 403, body: { must_verify: true } });
    await expect(pay()).rejects.toThrow();
    expect(toasts).toEqual(['Please confirm your email address.']);
  });

  test('a card that was removed meanwhile charges nothing, and the member hears why', async () => {
    const card = sandbox.state.cards.add(ada(), 'visa');
    const pay = open(card);
    // Removed only after the form has taken its id, so the form still sends it.
    sandbox.state.cards.remove(ada(), card);
    const before = countCharges();
    await expect(pay()).rejects.toThrow('Please choose a card that you have saved');
    expect(countCharges()).toBe(before);
  });
});

test('a lost answer is told, and the member does not have to pay again', async () => {
  strike({ loseAnswer: true });
  await FORMS['a tip']!(sandbox.state.cards.add(ada(), 'visa'))();
  expect(toasts).toEqual([
    expect.stringContaining('We are finding out'),
    'Your payment has arrived.',
  ]);
});

test('a card that is charged only after the line has broken is not told as a failure', async () => {
  const pay = FORMS['a tip']!(sandbox.state.cards.add(ada(), 'visa'));
  const before = countCharges();
  strike({ drop: true });
  const payment = pay();
  await waitFor(() => expect(toasts).toEqual([expect.stringContaining('We are finding out')]));
  // Once the number of requests has grown, the search for the payment is under way. Only then does
  // the charge arrive, so it has to be found while the member is still waiting.
  const { length } = sandbox.requests;
  await waitFor(() => expect(sandbox.requests.length).toBeGreaterThan(length));
  await letLastArrive();
  await payment;
  expect(toasts.at(-1)).toBe('Your payment has arrived.');
  expect(countCharges() - before).toBe(1);
});

test('who leaves a slow payment and would pay again hears when the first one has arrived', async () => {
  const card = sandbox.state.cards.add(ada(), 'visa');
  const before = countCharges();
  strike({ delay: 300 });
  const first = FORMS['a tip']!(card)();
  // Each call builds a new store, so what holds the second payment back has to live outside the
  // form.
  await expect(FORMS['a tip']!(card)()).rejects.toThrow('Please wait until we know');
  await first;
  expect(toasts).toEqual(['Your payment has arrived.']);
  expect(countCharges() - before).toBe(1);
});

test('who leaves the form before a slow payment has arrived hears of it', async () => {
  strike({ delay: 300 });
  const payment = FORMS['a tip']!(sandbox.state.cards.add(ada(), 'visa'))();
  // Mounting and unmounting at once stands for a member who leaves the form while the payment is
  // still running. The same is done again below to see that the news is not repeated.
  renderHook(() => usePaymentNews(find('linus').guid)).unmount();
  await payment;
  expect(toasts).toEqual(['Your payment has arrived.']);
  renderHook(() => usePaymentNews(find('linus').guid)).unmount();
  expect(toasts).toHaveLength(1);
});

test('who leaves the form while it finds that the last payment has arrived does not hear of another', async () => {
  const pay = FORMS['a tip']!(sandbox.state.cards.add(ada(), 'visa'));
  strike({ drop: true });
  await expect(pay()).rejects.toThrow('Your payment has not arrived');
  await letLastArrive();
  // Drops the toasts of the failed attempt, so that only those of the second one are compared.
  toasts.length = 0;
  const again = pay();
  renderHook(() => usePaymentNews(find('linus').guid)).unmount();
  await again;
  expect(toasts).toEqual([expect.stringContaining('You have not paid again')]);
});

test('who may not read what has arrived can pay, and hears when nobody knows what came of it', async () => {
  const pay = FORMS['a tip']!(sandbox.state.cards.add(ada(), 'visa'));
  const before = countCharges();
  // This fault has no limit of times and lasts through the test, so the sums can't be consulted.
  // When the answer is lost as well, the charge is made, the count is 2, and yet the member can
  // only be told to ask the channel.
  sandbox.faults.add({ path: 'api/v1/wire/sums/overview/*', status: 403 });
  await pay();
  expect(countCharges() - before).toBe(1);
  strike({ loseAnswer: true });
  await expect(pay()).rejects.toThrow('ask the channel before you pay again');
  expect(countCharges() - before).toBe(2);
  await pay();
  expect(countCharges() - before).toBe(3);
});

test('who pays a channel that others have paid since the last attempt is told that nothing was paid', async () => {
  const pay = FORMS['a tip']!(sandbox.state.cards.add(ada(), 'visa'));
  const before = countCharges();
  strike({ drop: true });
  await expect(pay()).rejects.toThrow('Your payment has not arrived');
  const { wires } = sandbox.state;
  // A wire from someone else arrives at the same channel, while the count for ada stays as it was.
  // The next attempt is refused without a charge, and the one after it pays.
  wires.send(find('hana').guid, find('linus').guid, { method: 'usd', amount: 9, recurring: false });
  await expect(pay()).rejects.toThrow('You have not paid again');
  expect(countCharges()).toBe(before);
  await pay();
  expect(countCharges() - before).toBe(1);
});

test('a payment that was under way when another account took over is not made again', async () => {
  const card = sandbox.state.cards.add(ada(), 'visa');
  const before = countCharges();
  strike({ delay: 300 });
  // The expectation is attached before the account changes, so that the rejection is already
  // awaited when it comes.
  const left = expect(FORMS['a tip']!(card)()).rejects.toThrow();
  // The request has to be on its way before the other account signs in, otherwise there would be
  // nothing under way.
  await waitFor(() => expect(sandbox.requests.at(-1)?.path).toContain('api/v2/wire/'));
  await signIn('linus');
  await left;
  await waitFor(() => expect(countCharges() - before).toBe(1));
  await signIn('ada');
  // Back in the first account, the same tip resolves but adds no charge to the one that arrived
  // meanwhile.
  await FORMS['a tip']!(card)();
  expect(countCharges() - before).toBe(1);
});
