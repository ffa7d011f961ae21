/*
 * Runs the settings screens against a sandbox server and checks that a switch shows what the
 * server holds. SETTINGS gives each preference a screen, a control to press, the request that
 * carries its change and a way to ask the server for the value. The first test crosses that table
 * with OUTCOMES, the second takes it together with explicit content. Both go through open, choose
 * and isShown, and read the present value before pressing, since no case assumes what the setting
 * starts from.
 */
import { notifyManager } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import BoostSettingsScreen from '@/boosts/console/BoostSettingsScreen';
import ChatDetailsScreen from '@/chat/members/ChatDetailsScreen';
import { createNotificationsStore } from '@/chat/notifications/createNotificationsStore';
import { fetchEmailSettings } from '@/chat/notifications/EmailNotificationsSettingModel';
import { fetchPushSettings } from '@/chat/notifications/PushNotificationsSettingModel';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { createStores } from '@/models/stores/createStores';
import { storesContext } from '@/models/stores/storesContext';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import type { FaultRule } from '../../../sandbox/faults';
import type { ReceivedRequest } from '../../../sandbox/server';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import UserDataScreen from '../account/UserDataScreen';
import AutoplaySettingsScreen from './AutoplaySettingsScreen';
import EmailNotificationsSettings from './EmailNotificationsSettings';
import NSFWScreen from './NSFWScreen';
import PushNotificationsSettings from './PushNotificationsSettings';

jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const sandbox = sandboxFor('ines');
/**
 * Only the notifications store is built, not the full set that the context is typed for, hence the
 * cast where open provides it.
 */
const { stores } = createStores({ notifications: createNotificationsStore });

// A query's change is otherwise shown in a turn of its own, when the server may have answered already.
beforeAll(() => notifyManager.setScheduler(queueMicrotask));
// The tests provoke refusals on purpose, and their logging would only clutter the output.
beforeEach(() => jest.spyOn(serviceLocator.log, 'exception').mockReturnValue());
// What it keeps for later would keep the test from ending.
afterAll(() => queryClient.clear());

/**
 * One row of the tables below. The name belongs to the control that means "on", so for a radio it
 * is the button that is checked while isHeld answers true.
 */
interface Setting {
  Screen: ComponentType;
  role: 'switch' | 'checkbox' | 'radio';
  name: string | RegExp;
  /** What undoes it, if that is not the same button. */
  opposite?: string | RegExp;
  /** How the server hears of a change. */
  change: Pick<FaultRule, 'path' | 'method' | 'operation'>;
  /** Whether it is on for the server. */
  isHeld(): Promise<boolean>;
}

const ACCOUNT_CHANGE = { path: 'api/v1/settings', method: 'POST' };
/**
 * The comparison is strict, so the value needs the type that the settings carry: 2 does not match
 * '2'. Autoplay passes false because its field says the reverse of its label: the box is ticked
 * while disable_autoplay_videos is false.
 */
const inAccount = (name: string, value: unknown) => async () => {
  const { channel } = await serviceLocator.resolve('settingsApi').getSettings();
  return (channel as unknown as Record<string, unknown>)[name] === value;
};

/**
 * Looks the room up anew at each call, so that isHeld sees the member as they are now. It relies
 * on ines having at least one chat.
 */
const findRoom = () => {
  const { guid } = sandbox.state.members.lookUp('ines')!;
  const room = sandbox.state.chats.of(guid)[0]!;
  return { roomGuid: room.guid, member: room.members.get(guid)! };
};
const DetailsOfChat = ChatDetailsScreen as ComponentType<{ route: object }>;

const SETTINGS: Record<string, Setting> = {
  'pushes about votes': {
    Screen: PushNotificationsSettings,
    role: 'switch',
    name: 'Votes',
    change: { path: 'api/v3/notifications/push/settings/votes' },
    isHeld: async () =>
      (await fetchPushSettings())!.some(
        (each) => each.notification_group === 'votes' && each.enabled,
      ),
  },
  'mails about new channels': {
    Screen: EmailNotificationsSettings,
    role: 'switch',
    name: 'New channels to discover',
    change: { path: 'api/v2/settings/emails' },
    isHeld: async () =>
      (await fetchEmailSettings())!.some(
        (each) => each.topic === 'new_channels' && each.value === '1',
      ),
  },
  autoplay: {
    Screen: AutoplaySettingsScreen,
    role: 'checkbox',
    name: 'Enable video autoplay',
    change: ACCOUNT_CHANGE,
    isHeld: inAccount('disable_autoplay_videos', false),
  },
  'the way out of the analytics': {
    Screen: UserDataScreen,
    role: 'checkbox',
    name: /^Opt-out/,
    change: ACCOUNT_CHANGE,
    isHeld: inAccount('opt_out_analytics', true),
  },
  'safe boosts only': {
    Screen: BoostSettingsScreen,
    role: 'radio',
    name: 'Safe',
    opposite: 'Controversial',
    change: ACCOUNT_CHANGE,
    isHeld: inAccount('boost_partner_suitability', 2),
  },
  'boosts in the feeds': {
    Screen: BoostSettingsScreen,
    role: 'radio',
    name: 'Disable',
    opposite: 'Enable',
    change: { path: 'api/v1/zuro/boost' },
    isHeld: inAccount('disabled_boost', true),
  },
  'a silent chat': {
    // The room is looked up when the screen renders, not while this table is built at load.
    Screen: () => <DetailsOfChat route={{ params: findRoom() }} />,
    role: 'switch',
    name: 'Mute notifications for this chat',
    change: { path: 'api/graphql', operation: 'UpdateChatRoomNotificationSettings' },
    isHeld: async () => findRoom().member.notifications === 'MUTED',
  },
};

/**
 * GraphQL reads are posted too, so the method alone does not tell a change. A POST whose text
 * starts with "query" is left out; one to the account settings has no such text, falls back to ''
 * and counts.
 */
const isChange = ({ method, body }: ReceivedRequest) =>
  method !== 'GET' && !/^\s*query/.test((body as { query?: string } | undefined)?.query ?? '');

/** What is refused of two changes, by how many requests there are then and what they leave behind. */
const OUTCOMES = {
  neither: { fault: undefined, requests: 2, hasChanged: false },
  'the first': { fault: { times: 1 }, requests: 1, hasChanged: false },
  'the second': { fault: { times: 1, every: 2 }, requests: 2, hasChanged: true },
};

/**
 * Seven settings with three outcomes each make 21 cases.
 */
const cases = Object.entries(SETTINGS).flatMap(([what, setting]) =>
  Object.entries(OUTCOMES).map(([refused, outcome]) => ({ what, refused, setting, ...outcome })),
);

const open = async ({ Screen, role, name }: Setting) => {
  render(
    <QueryProvider>
      <storesContext.Provider value={stores as never}>
        <Screen />
      </storesContext.Provider>
    </QueryProvider>,
    { wrapper: InScreen },
  );
  // The control may appear only once its data is there. Several may share the name, and a query
  // for a single one would then throw.
  await screen.findAllByRole(role, { name });
};

/** Of those with one name the first is meant. */
const find = ({ role, name }: Pick<Setting, 'role' | 'name'>) =>
  screen.getAllByRole(role, { name })[0]!;
const isShown = (setting: Setting) => find(setting).props.accessibilityState?.checked as boolean;

/**
 * Pressing a chosen radio again does not undo it, so switching off presses its opposite:
 * "Controversial" for "Safe". A switch or checkbox has none, and the default presses the same
 * control both ways.
 */
const choose = ({ role, name, opposite = name }: Setting, isOn: boolean) =>
  act(async () => void fireEvent.press(find({ role, name: isOn ? name : opposite })));

beforeEach(async () => {
  await serviceLocator.config.update();
  await stores.notifications.loadPushNotificationsSettings();
  await stores.notifications.loadMailNotificationsSettings();
});

test.each(cases)(
  '$what: switched there and back, with $refused refused, it is shown as the server holds it',
  async ({ setting, ...outcome }) => {
    const { change, isHeld } = setting;
    await open(setting);
    const before = await isHeld();
    expect(isShown(setting)).toBe(before);

    // Added only after the screen is open, because some rules name no method and reading the
    // settings could use the fault up.
    if (outcome.fault) sandbox.faults.add({ ...change, status: 500, ...outcome.fault });
    // Forgets what opening the screen has sent, so that the counts below cover the two presses
    // alone.
    sandbox.requests.length = 0;
    await choose(setting, !before);
    // The control has to follow the press at once, without waiting for the server's verdict.
    expect(isShown(setting)).toBe(!before);
    await choose(setting, before);
    expect(isShown(setting)).toBe(before);

    const sent = () => sandbox.requests.filter(isChange).length;
    await waitFor(() => expect(sent()).toBe(outcome.requests));
    // If the setting was off and the second change is refused, the server keeps the first one:
    // both sides must end as on, although the member pressed off last. If the first is refused,
    // the server already holds the wanted value and one request is enough.
    const after = outcome.hasChanged ? !before : before;
    await waitFor(async () => expect([isShown(setting), await isHeld()]).toEqual([after, after]));
    // Counted again once all has settled, since the wait above would be content before a
    // superfluous request went out.
    expect(sent()).toBe(outcome.requests);
  },
);

/** Waits for the server before it can be pressed again. */
const explicitContent: Setting = {
  Screen: NSFWScreen,
  role: 'switch',
  name: 'Always show mature content (+18)',
  change: ACCOUNT_CHANGE,
  isHeld: inAccount('mature', true),
};

test.each(Object.entries({ ...SETTINGS, 'explicit content': explicitContent }))(
  '%s: who leaves with the change on its way comes back to what the server holds',
  async (_what, setting) => {
    await open(setting);
    const wanted = !isShown(setting);
    // The delay keeps the change under way while the screen is unmounted and opened again. The
    // change must still reach the server, and the new screen must not stay with the old value.
    sandbox.faults.add({ ...setting.change, delay: 500, times: 1 });
    await choose(setting, wanted);
    screen.unmount();
    await open(setting);
    await waitFor(async () =>
      expect([isShown(setting), await setting.isHeld()]).toEqual([wanted, wanted]),
    );
  },
);
