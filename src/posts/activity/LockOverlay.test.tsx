/*
 * Checks what the overlay of a locked post says, when it stays away, and how its button behaves
 * during a request. The posts are built from small records, and most of the wording depends on the
 * shape of wire_threshold. One case asks the model for its lock type directly, without rendering.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import '@/registerServices';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';

import { LockOverlay } from './LockOverlay';

const owner = { guid: '9', username: 'ines' };
const tier = (fields: object) => ({ support_tier: { name: 'Print Club', usd: '5', ...fields } });

// Takes back the spy on the settings getter, so the plan set for the table does not leak into the
// later tests.
afterEach(() => jest.restoreAllMocks());

test.each([
  [tier({ urn: 'club', public: true }), "Join @ines's Print Club Membership to see this post"],
  [
    tier({ urn: 'own', public: false }),
    "Join @ines's Custom Membership for $ 5.00 per month to see this post",
  ],
  [tier({ urn: 'plan', public: true }), 'Join Velms+ to view this post'],
  [
    { type: 'tokens', min: 5 },
    'This post can only be seen by supporters who send over 5 tokens to @ines',
  ],
  [
    { type: 'money', min: 5 },
    'This post can only be seen by supporters who send over $ 5.00 to @ines',
  ],
  [{ type: 'money', min: 0 }, 'Pay to see this post'],
])('%j: %s', (wire_threshold, message) => {
  // Makes 'plan' the urn of the network's own plan. Of the three tiers in the table only the one
  // with that urn gets the Velms+ message; 'club' and 'own' are told apart by their public flag.
  const settings = { zuro: { support_tier_urn: 'plan' } };
  jest.spyOn(serviceLocator.config, 'settings', 'get').mockReturnValue(settings as never);
  const post = { guid: '1', paywall: '1', ownerObj: owner, wire_threshold };
  render(<LockOverlay entity={ActivityModel.create(post)} />);
  expect(screen.getByText(message)).toBeVisible();
});

test('a tier without a name in the network is not the plan while the plan is unknown', () => {
  // Neither the tier nor the settings have a urn here, and two missing values must not count as a
  // match.
  const post = ActivityModel.create({ wire_threshold: tier({ public: true }) });
  expect(post.getLockType()).toBe('members');
});

test('a video tells of its lock by itself', () => {
  const post = { paywall: '1', custom_type: 'video', ownerObj: owner };
  render(<LockOverlay entity={ActivityModel.create(post)} />);
  expect(screen.toJSON()).toBeNull();
});

test('the button shows that the server is being asked', async () => {
  const post = ActivityModel.create({ paywall: '1', ownerObj: owner });
  // The promise runs its executor at once, so this already holds the resolver when the button is
  // pressed, and the test decides when the server answers.
  let answer = () => {};
  jest.spyOn(post, 'unlockOrPay').mockReturnValue(new Promise((resolve) => (answer = resolve)));
  render(<LockOverlay entity={post} />);
  const button = screen.getByRole('button', { name: 'Unlock Post' });
  fireEvent.press(button);
  expect(button).toBeBusy();
  await act(async () => answer());
  expect(button).not.toBeBusy();
});
