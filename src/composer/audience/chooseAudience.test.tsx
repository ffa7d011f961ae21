/*
 * Checks that chooseAudience leaves the post with one audience, whatever it had before, and that
 * refusals and purchases end as they should. Each test applies choices from the sandbox member's
 * data to a fresh store and compares what read picks out of it. Agreement to the terms is mocked
 * and given by default, and the member has the plan unless a test takes it away.
 */
import { render, screen } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { GroupModel } from '@/models/entities/GroupModel';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import type { Audience } from '../store/Audience';
import { type ComposeStore, createComposeStore } from '../store/createComposeStore';
import { chooseAudience } from './chooseAudience';
import { ComposeAudienceSelector } from './ComposeAudienceSelector';
import { confirmZuroTerms } from './confirmZuroTerms';

// Jest hoists this above the imports, so other modules that import the function get the automatic
// mock too. By itself that returns undefined, hence the resolved value set before each test.
jest.mock('./confirmZuroTerms');
const acceptTerms = jest.mocked(confirmZuroTerms);

const sandbox = sandboxFor('ines');
const toasts = collectToasts();

beforeAll(() => serviceLocator.config.update());
// Set anew for each test, since one of them takes the plan from the shared session user.
beforeEach(() => {
  acceptTerms.mockResolvedValue(true);
  serviceLocator.session.getUser().zuro = true;
});

const guid = () => sandbox.state.members.lookUp('ines')!.guid;
/**
 * Holds functions because the sandbox is to be read when a test runs, not while the module loads.
 * The Record type makes the compiler demand an entry for each type of audience.
 */
const choices: Record<Audience['type'], () => Audience> = {
  public: () => ({ type: 'public' }),
  zuro: () => ({ type: 'zuro' }),
  membership: () => {
    const tier = sandbox.state.tiers.of(guid())[0]!;
    return { type: 'membership', value: tier.guid, tier };
  },
  group: () => {
    const group = GroupModel.create({ ...sandbox.state.groups.of(guid())[0]! } as never);
    return { type: 'group', value: group.guid, group };
  },
};
const types = Object.keys(choices) as Audience['type'][];

/**
 * Brings together the fields in which a former audience could linger: after membership and then
 * group, paywalled has to be false and the tier undefined.
 */
const read = ({ audience, group, paywalled, wire_threshold }: ComposeStore) => ({
  audience: audience.type,
  group: group?.guid,
  paywalled,
  tier: wire_threshold.support_tier?.urn,
});

// Four types make 4 × 4 = 16 pairs, a type after itself included. The second choice stands first
// in the pair because the title fills its placeholders in that order.
test.each(types.flatMap((first) => types.map((second) => [second, first] as const)))(
  'a post is for %s alone and says so, after it was for %s',
  async (second, first) => {
    const store = createComposeStore();
    await chooseAudience(store, choices[first]());
    await chooseAudience(store, choices[second]());
    const tier = sandbox.state.tiers.of(guid())[0]!;
    const group = sandbox.state.groups.of(guid())[0]!;
    // Used twice: its keys tell which audiences are paywalled, its values which tier is expected.
    // For public and group that gives false and undefined.
    const tiers = { zuro: sandbox.network.zuro.support_tier_urn, membership: tier.urn };
    expect(read(store)).toEqual({
      audience: second,
      group: second === 'group' ? group.guid : undefined,
      paywalled: second in tiers,
      tier: tiers[second as keyof typeof tiers],
    });
    render(<ComposeAudienceSelector store={store} />);
    const labels = { public: 'Public', zuro: 'Velms+', membership: tier.name, group: group.name };
    screen.getByRole('button', { name: labels[second] });
  },
);

test('who declines the terms, or cannot be charged for, keeps the audience', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const store = createComposeStore();
  await chooseAudience(store, choices.group());
  const before = read(store);
  // Holds for one call; the mock then agrees again, so the second refusal below comes from the
  // missing settings.
  acceptTerms.mockResolvedValueOnce(false);
  await chooseAudience(store, choices.zuro());
  expect(read(store)).toEqual(before);

  // The settings read as null until mockRestore. The single toast expected at the end belongs to
  // this failure, as declining the terms shows none.
  const settings = jest.spyOn(serviceLocator.config, 'settings', 'get').mockReturnValue(null);
  await chooseAudience(store, choices.zuro());
  settings.mockRestore();
  expect(read(store)).toEqual(before);
  expect(toasts).toEqual(['Sorry, it looks like there was an error.']);
});

test('who lacks the plan buys it first, or chooses somebody else', async () => {
  const member = serviceLocator.session.getUser();
  member.zuro = false;
  const store = createComposeStore();
  // Left pending: nobody completes this purchase, and the group chosen next must still take
  // effect.
  void chooseAudience(store, choices.zuro());
  await chooseAudience(store, choices.group());
  expect(read(store).audience).toBe('group');

  const bought = chooseAudience(store, choices.zuro());
  // Read without waiting, so the screen must have been pushed within the call itself. lastCall
  // picks this purchase and not the one left open above.
  const [name, { onComplete }] = screens.push.mock.lastCall;
  // The plan has to be there before onComplete lets the waiting choice go on.
  member.zuro = true;
  onComplete({});
  await bought;
  expect([name, read(store).audience]).toEqual(['UpgradeScreen', 'zuro']);
});

test('a post with an offer is not sold as well, and says so', async () => {
  // Saves an empty offer at once, as if the member had filled in the screen.
  const navigate = (_name: string, { onSave }: { onSave: (offer: object) => void }) => onSave({});
  const store = createComposeStore({ navigation: { navigate } } as never);
  // Sold first, so that the result shows the offer turning the audience from membership back to
  // public.
  await chooseAudience(store, choices.membership());
  await store.openSupervelmModal();
  expect([read(store).audience, store.paywalled, store.canBeSold]).toEqual([
    'public',
    false,
    false,
  ]);
});
