/*
 * Tests the progress screen and the button that leads to it against a sandbox server. Faults stand
 * in for the replies of the onboarding path, and `countLoads` shows how often it was asked. The
 * waits use real time, so they depend on the intervals in the two components.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { renderOnStack } from '../../../../testing/renderOnStack';
import { sandboxFor } from '../../../../testing/sandboxFor';
import { InitialOnboardingButton } from './InitialOnboardingButton';
import OnboardingScreen from './OnboardingScreen';

jest.mock('@/foundation/toasts/showNotification');

const PATH = 'api/v3/onboarding';
const settings = serviceLocator.resolve('settings');

const sandbox = sandboxFor('otto');

beforeEach(() => {
  jest.clearAllMocks();
  // The last reply stays on the device.
  serviceLocator.storages.user?.clearAll();
  // Empties the same array in place, so that each test counts its own requests.
  sandbox.requests.splice(0);
});

const countLoads = () => sandbox.requests.filter(({ path }) => path === PATH).length;

test('a member who has moved on is told so once, and nothing more is asked', async () => {
  const { getScreen } = renderOnStack(OnboardingScreen);
  await screen.findByText('Complete to earn tokens');

  // The group differs from the one held since the first reply, which is what counts as having
  // moved on.
  sandbox.faults.add({
    path: PATH,
    status: 200,
    body: { id: 'OngoingOnboardingGroup', is_completed: true, completed_pct: 1, steps: [] },
  });
  await waitFor(() => expect(getScreen()).toBe('Second'));
  const loads = countLoads();
  // Longer than the poll interval of 2000 ms, so polling that had not stopped would add a request.
  await act(() => delay(2200));
  expect(countLoads()).toBe(loads);
  expect(showNotification).toHaveBeenCalledTimes(1);
  expect(settings.ignoreOnboarding).toBeInstanceOf(Date);
  sandbox.faults.clear();
});

test('a failure shows until the server answers again, and no row is drawn for an unknown step', async () => {
  const isRepaired = sandbox.faults.add({ path: PATH, status: 500 });
  renderOnStack(OnboardingScreen);
  const failure = /Couldn't load your onboarding status/;
  await screen.findByText(failure);
  expect(screen.queryByRole('progressbar')).toBeNull();
  isRepaired();
  // `NewestStep` has no entry in `onboardingSteps` and must be left out. The email step is done,
  // so a press gives a notification instead of opening its screen.
  const steps = [
    { id: 'NewestStep', is_completed: false },
    { id: 'VerifyEmailStep', is_completed: true },
  ];
  const isChanged = sandbox.faults.add({
    path: PATH,
    status: 200,
    body: { id: 'InitialOnboardingGroup', is_completed: false, completed_pct: 0.5, steps },
  });
  fireEvent.press(screen.getByText(failure));
  fireEvent.press(await screen.findByText('Verify email'));
  expect(showNotification).toHaveBeenCalledWith('Email address already confirmed');
  isChanged();

  // No press is needed this time: with a result held, polling goes on, so the next poll brings the
  // failure and a later one clears it.
  const isDown = sandbox.faults.add({ path: PATH, status: 500 });
  await screen.findByText(failure);
  isDown();
  await screen.findByRole('progressbar');
});

test('the way there shows until the member hides it', async () => {
  // The first test left a date in these settings; `false` means not hidden.
  settings.setIgnoreOnboarding(false);
  const { navigation } = renderOnStack(InitialOnboardingButton);
  const returnHere = () => {
    act(() => navigation.navigate('First'));
    act(() => navigation.goBack());
  };
  returnHere();
  await screen.findByText('Start earning tokens');
  // The screen came into focus twice, but the second time fell within the throttle of 2000 ms.
  expect(countLoads()).toBe(1);

  act(() => settings.setIgnoreOnboarding(new Date(Date.now() + 60_000)));
  expect(screen.queryByText('Start earning tokens')).toBeNull();
  // Lets the throttle run out, so that only the hidden state can hold back the next request.
  await act(() => delay(2000));
  returnHere();
  await act(() => delay(200));
  expect(countLoads()).toBe(1);
});
