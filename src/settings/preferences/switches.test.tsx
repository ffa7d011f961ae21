import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import BoostSettingsScreen from '@/boosts/console/BoostSettingsScreen';
import { createNotificationsStore } from '@/chat/notifications/createNotificationsStore';
import { fetchEmailSettings } from '@/chat/notifications/EmailNotificationsSettingModel';
import { fetchPushSettings } from '@/chat/notifications/PushNotificationsSettingModel';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { createStores } from '@/models/stores/createStores';
import { storesContext } from '@/models/stores/storesContext';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import UserDataScreen from '../account/UserDataScreen';
import AutoplaySettingsScreen from './AutoplaySettingsScreen';
import EmailNotificationsSettings from './EmailNotificationsSettings';
import PushNotificationsSettings from './PushNotificationsSettings';

jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const sandbox = sandboxFor('ada');
const { stores } = createStores({ notifications: createNotificationsStore });

beforeEach(() => jest.spyOn(serviceLocator.log, 'exception').mockReturnValue());
afterEach(() => sandbox.faults.clear());

interface Setting {
  Screen: ComponentType;
  role: 'switch' | 'checkbox' | 'radio';
  name: string | RegExp;
  /** What undoes it, if that is not the same button. */
  opposite?: string;
  path: string;
  /** Whether it is on for the server. */
  isHeld(): Promise<boolean>;
}

const inAccount = (name: string, value: unknown) => async () => {
  const { channel } = await serviceLocator.resolve('settingsApi').getSettings();
  return (channel as unknown as Record<string, unknown>)[name] === value;
};

const SETTINGS: Record<string, Setting> = {
  'pushes about votes': {
    Screen: PushNotificationsSettings,
    role: 'switch',
    name: 'Votes',
    path: 'api/v3/notifications/push/settings/votes',
    isHeld: async () =>
      (await fetchPushSettings())!.some(
        (each) => each.notification_group === 'votes' && each.enabled,
      ),
  },
  'mails about new channels': {
    Screen: EmailNotificationsSettings,
    role: 'switch',
    name: 'New channels to discover',
    path: 'api/v2/settings/emails',
    isHeld: async () =>
      (await fetchEmailSettings())!.some(
        (each) => each.topic === 'new_channels' && each.value === '1',
      ),
  },
  autoplay: {
    Screen: AutoplaySettingsScreen,
    role: 'checkbox',
    name: 'Enable video autoplay',
    path: 'api/v1/settings',
    isHeld: inAccount('disable_autoplay_videos', false),
  },
  'the way out of the analytics': {
    Screen: UserDataScreen,
    role: 'checkbox',
    name: /^Opt-out/,
    path: 'api/v1/settings',
    isHeld: inAccount('opt_out_analytics', true),
  },
  'safe boosts only': {
    Screen: BoostSettingsScreen,
    role: 'radio',
    name: 'Safe',
    opposite: 'Controversial',
    path: 'api/v1/settings',
    isHeld: inAccount('boost_partner_suitability', 2),
  },
};

/** What is refused of two changes, by how many requests there are then and what they leave behind. */
const OUTCOMES = {
  neither: { fault: undefined, requests: 2, hasChanged: false },
  'the first': { fault: { times: 1 }, requests: 1, hasChanged: false },
  'the second': { fault: { times: 1, every: 2 }, requests: 2, hasChanged: true },
};

const cases = Object.entries(SETTINGS).flatMap(([what, setting]) =>
  Object.entries(OUTCOMES).map(([refused, outcome]) => ({ what, refused, ...setting, ...outcome })),
);

test.each(cases)(
  '$what: switched there and back, with $refused refused, it is shown as the server holds it',
  async ({ Screen, role, name, opposite = name, path, isHeld, ...outcome }) => {
    await serviceLocator.config.update();
    await stores.notifications.loadPushNotificationsSettings();
    await stores.notifications.loadMailNotificationsSettings();
    render(
      <storesContext.Provider value={stores as never}>
        <Screen />
      </storesContext.Provider>,
      { wrapper: InScreen },
    );
    const isShown = () =>
      screen.getByRole(role, { name }).props.accessibilityState?.checked as boolean;
    await screen.findByRole(role, { name });
    const before = await isHeld();
    expect(isShown()).toBe(before);

    if (outcome.fault) sandbox.faults.add({ path, method: 'POST', status: 500, ...outcome.fault });
    sandbox.requests.length = 0;
    fireEvent.press(screen.getByRole(role, { name }));
    expect(isShown()).toBe(!before);
    fireEvent.press(screen.getByRole(role, { name: opposite }));
    expect(isShown()).toBe(before);

    const sent = () => sandbox.requests.filter(({ method }) => method === 'POST').length;
    await waitFor(() => expect(sent()).toBe(outcome.requests));
    const after = outcome.hasChanged ? !before : before;
    await waitFor(async () => expect([isShown(), await isHeld()]).toEqual([after, after]));
    expect(sent()).toBe(outcome.requests);
  },
);
