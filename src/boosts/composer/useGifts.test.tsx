/*
 * Checks that a failed load of the gifts is told once, although several steps of the composer use
 * useGifts at the same time. Two bare steps are mounted in one stack, and only the focused one may
 * show the toast.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, waitFor } from '@testing-library/react-native';

import { QueryProvider } from '@/network/queries/QueryProvider';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { useGifts } from './useGifts';

const sandbox = sandboxFor();
const toasts = collectToasts();
const Stack = createNativeStackNavigator();

function Step() {
  useGifts();
  return null;
}

test('a failure that two steps of the composer hear of is told once', async () => {
  const operation = 'FetchPaymentMethods';
  sandbox.faults.add({ path: 'api/graphql', operation, status: 500 });
  // The initial state holds both routes, so Budget lies mounted beneath Review, as in the
  // composer.
  render(
    <QueryProvider>
      <NavigationContainer initialState={{ routes: [{ name: 'Budget' }, { name: 'Review' }] }}>
        <Stack.Navigator>
          <Stack.Screen component={Step} name="Budget" />
          <Stack.Screen component={Step} name="Review" />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryProvider>,
  );
  await waitFor(() => expect(toasts).not.toEqual([]));
  // The wait above ends with the first toast; comparing the whole array catches a second.
  expect(toasts).toEqual(['Gifts could not be retrieved. Please try again.']);
});
