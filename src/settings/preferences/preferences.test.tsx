/*
 * Opens the screens for explicit content, data saver and notifications against a sandbox, with
 * faults where a request has to fail. The tests share one set of stores, so those about
 * notifications load the settings they need before they open a screen. They check what is shown,
 * and for mail also the body that was sent.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { createNotificationsStore } from '@/chat/notifications/createNotificationsStore';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { createStores } from '@/models/stores/createStores';
import { storesContext } from '@/models/stores/storesContext';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import DataSaverScreen from './DataSaverScreen';
import EmailNotificationsSettings from './EmailNotificationsSettings';
import NSFWScreen from './NSFWScreen';
import PushNotificationsSettings from './PushNotificationsSettings';

// The library brings its own mock, as its native part is not there under Jest.
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const sandbox = sandboxFor('ada');
const { stores } = createStores({ notifications: createNotificationsStore });

function open(Screen: ComponentType) {
  const content = (
    <storesContext.Provider value={stores as never}>
      <Screen />
    </storesContext.Provider>
  );
  render(content, { wrapper: InScreen });
}

/**
 * Waits until the switch appears, so it also bridges the time in which a spinner stands in its
 * place.
 */
const findSwitch = (name: string) => screen.findByRole('switch', { name });

test('explicit content shows only once the server knows of it', async () => {
  // Fails a single read, so the screen opens with its error and the press on 'Try again' succeeds.
  sandbox.faults.add({ path: 'api/v1/settings', method: 'get', status: 500, times: 1 });
  open(NSFWScreen);
  fireEvent.press(await screen.findByText('Try again'));
  const user = serviceLocator.session.getUser();
  // The refused change has to come first: it starts from off and falls back to off, and the
  // accepted one then ends at on.
  for (const isRefused of [true, false]) {
    const setting = await findSwitch('Always show mature content (+18)');
    if (isRefused) sandbox.faults.add({ path: 'api/v1/settings', status: 500, times: 1 });
    fireEvent.press(setting);
    // Asked right after the press, without waiting, because the switch must be gone while the
    // change is saved.
    expect(screen.queryByRole('switch')).toBeNull();
    const outcome = await findSwitch('Always show mature content (+18)');
    expect(outcome.props.accessibilityState?.checked).toBe(!isRefused);
    expect(user.mature).toBe(!isRefused);
  }
});

test('what holds on Wi-Fi can be chosen while data is saved, and is remembered', async () => {
  open(DataSaverScreen);
  const saver = await findSwitch('Data Saver');
  expect(screen.queryByRole('switch', { name: 'Disable on Wi-Fi' })).toBeNull();
  fireEvent.press(saver);
  fireEvent.press(await findSwitch('Disable on Wi-Fi'));
  // Off and on again: the second switch disappears in between and must come back ticked.
  fireEvent.press(saver);
  fireEvent.press(saver);
  expect(await findSwitch('Disable on Wi-Fi')).toBeChecked();
});

test('notifications that could not be loaded are loaded when their settings open', async () => {
  sandbox.faults.add({ path: 'api/v3/notifications/push/settings', status: 500, times: 1 });
  // This load fails, which leaves no settings. The screen then has to load them itself, as nobody
  // presses 'Try again' here.
  await stores.notifications.loadPushNotificationsSettings();
  open(PushNotificationsSettings);
  fireEvent.press(await findSwitch('Tags'));
  expect(await findSwitch('Tags')).not.toBeChecked();
  expect(await findSwitch('Enable Push Notifications')).toBeChecked();
});

test.each([
  { Screen: PushNotificationsSettings, path: 'api/v3/notifications/push/settings' },
  { Screen: EmailNotificationsSettings, path: 'api/v2/settings/emails' },
])('$path without a setting does not keep the member waiting', async ({ Screen, path }) => {
  // Holds an empty list under both names, so that one body can answer either path.
  const body = { settings: [], notifications: [] };
  const endFault = sandbox.faults.add({ path, status: 200, body });
  await stores.notifications.loadPushNotificationsSettings();
  await stores.notifications.loadMailNotificationsSettings();
  open(Screen);
  // `NotificationSettings` draws an empty array as a spinner, so the button appears only if the
  // store does not keep the empty answer as such.
  const button = await screen.findByText('Try again');
  endFault();
  fireEvent.press(button);
  await screen.findAllByRole('switch');
});

// Rows with a `choice` go through the selector and the others through a toggle. 'daily' on a plain
// toggle counts as on, and a press makes it '1'.
test.each([
  { topic: 'new_channels', stored: '0', shown: false, sent: '1' },
  { topic: 'new_channels', stored: '1', shown: true, sent: '' },
  { topic: 'new_channels', stored: 'daily', shown: true, sent: '1' },
  { topic: 'top_posts', stored: '0', shown: 'Never', choice: 'Periodically', sent: 'periodically' },
  { topic: 'top_posts', stored: '1', shown: 'Periodically', choice: 'Never', sent: '' },
])('mail about $topic that is "$stored" becomes "$sent"', async ({ topic, stored, ...then }) => {
  const { api } = serviceLocator;
  await api.post('api/v2/settings/emails', { notifications: { with: { [topic]: stored } } });
  await stores.notifications.loadMailNotificationsSettings();
  open(EmailNotificationsSettings);
  if (then.choice) {
    const row = await screen.findByRole('button', { name: /Top posts/ });
    // The current choice stands at the end of the row's text, after the title.
    expect(row).toHaveTextContent(new RegExp(`${then.shown}$`));
    fireEvent.press(row);
    fireEvent.press(await screen.findByRole('radio', { name: then.choice }));
  } else {
    const row = await findSwitch('New channels to discover');
    expect(row.props.accessibilityState?.checked).toBe(then.shown);
    fireEvent.press(row);
  }
  await waitFor(() =>
    expect(sandbox.requests.at(-1)?.body).toEqual({
      notifications: { with: { [topic]: then.sent } },
    }),
  );
  // Lets updates that follow the answer finish inside `act`, before the test ends.
  await act(async () => {});
});
