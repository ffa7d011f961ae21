/*
 * Drives the tier list and the tier screen together on one stack navigator, against a sandbox
 * server whose faults are set per request. The first test takes a tier through creation, change
 * and deletion, with a fault at each step; the second deletes one while its screen is open. The
 * checks cover both what is shown and what the sandbox holds.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import type { RouteParams } from '@/frame/navigation/routes';
import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import { collectToasts } from '../../../testing/collectToasts';
import { PHONE } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import TierManagementScreen from './TierManagementScreen';
import TierScreen from './TierScreen';

// Each question is answered with yes, so a press on 'Delete' goes straight on to the request.
jest.mock('@/kit/sheets/Confirm', () => ({ confirm: async () => true }));

const Stack = createNativeStackNavigator<RouteParams>();
const sandbox = sandboxFor('ada');
const toasts = collectToasts();
const TIERS = 'api/v3/wire/supporttiers*';

beforeEach(() => jest.spyOn(console, 'error').mockImplementation());
afterEach(() => jest.restoreAllMocks());

/**
 * Both screens share one stack, so the list stays mounted beneath the open tier and has to show
 * its changes when that closes.
 */
const openList = () =>
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen component={TierManagementScreen} name="TierManagementScreen" />
          <Stack.Screen component={TierScreen} name="TierScreen" />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );

test('a membership is made once, and stays as it is until the server has changed it', async () => {
  const { tiers, members } = sandbox.state;
  const ada = members.lookUp('ada')!.guid;
  sandbox.faults.add({ path: TIERS, status: 500, times: 1 });
  openList();
  fireEvent.press(await screen.findByText('Try again'));

  fireEvent.press(await screen.findByText('Add a membership tier'));
  fireEvent.changeText(await screen.findByLabelText('Name'), 'Map Room');
  fireEvent.changeText(screen.getByLabelText('Description'), 'Every map');
  fireEvent.changeText(screen.getByLabelText('USD'), '5');
  // The answer to this creation gets lost although the sandbox makes the tier. The screen must
  // find it on the server instead of creating it again, hence the count of one below.
  sandbox.faults.add({ path: TIERS, method: 'POST', loseAnswer: true, times: 1 });
  fireEvent.press(screen.getByText('Save'));
  expect(screen.getByRole('button', { name: 'Save' })).toBeBusy();
  await screen.findByText('$5+ / mth');
  expect(tiers.of(ada)).toHaveLength(1);
  fireEvent.press(screen.getByText('Map Room'));

  // A refused change must leave one toast, the typed 'Map Hall' in the form, and 'Map Room' in the
  // list, which lies hidden beneath and needs `includeHiddenElements`.
  sandbox.faults.add({ path: TIERS, method: 'POST', status: 400, times: 1 });
  fireEvent.changeText(await screen.findByLabelText('Name'), 'Map Hall');
  fireEvent.press(screen.getByText('Save'));
  await waitFor(() => expect(toasts).toHaveLength(1));
  expect(screen.getByDisplayValue('Map Hall')).toBeTruthy();
  expect(screen.getByText('Map Room', { includeHiddenElements: true })).toBeTruthy();

  // Without the pause the next press could count as the second half of a double tap and be
  // dropped.
  await new Promise((resolve) => setTimeout(resolve, DOUBLE_TAP));
  fireEvent.press(screen.getByText('Save'));
  await screen.findByText('Map Hall');
  expect(tiers.of(ada)).toMatchObject([{ name: 'Map Hall', usd: '5' }]);

  sandbox.faults.add({ path: TIERS, method: 'DELETE', status: 400, times: 1 });
  fireEvent.press(screen.getByText('Map Hall'));
  fireEvent.press(await screen.findByText('Delete'));
  await waitFor(() => expect(toasts).toHaveLength(2));
  await new Promise((resolve) => setTimeout(resolve, DOUBLE_TAP));
  fireEvent.press(screen.getByText('Delete'));
  await screen.findByText('Add a membership tier');
  expect(tiers.of(ada)).toEqual([]);
});

test('a membership that was deleted on another phone can be removed from the list', async () => {
  const { tiers, members } = sandbox.state;
  const ada = members.lookUp('ada')!.guid;
  const fields = { usd: '5', description: '', has_usd: true, has_tokens: true, public: true };
  const { urn } = tiers.create(ada, { name: 'Map Room', ...fields });
  openList();
  fireEvent.press(await screen.findByText('Map Room'));
  // Removed straight in the sandbox while the screen is open, so the app still holds the tier when
  // it asks for the deletion.
  tiers.delete(ada, urn);
  fireEvent.press(await screen.findByText('Delete'));
  await screen.findByText('Add a membership tier');
  // A tier that is already gone counts as deleted, without a message.
  expect(toasts).toEqual([]);
});
