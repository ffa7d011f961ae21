import {
  createNavigationContainerRef,
  type NavigationAction,
  NavigationContainer,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import ChatNewScreen from './ChatNewScreen';
import type { ActionButtonProps } from './UserSearchAndSelect';

interface MockProps {
  ActionButton: (props: ActionButtonProps) => React.ReactNode;
}
/**
 * Jest lifts the mock above the imports and lets its factory use outer variables only if their
 * names begin with mock. The test fills this same array before it renders.
 */
const mockPicked: ActionButtonProps['selectedUsers'] = [];
jest.mock('./UserSearchAndSelect', () => ({
  UserSearchAndSelect: ({ ActionButton }: MockProps) => <ActionButton selectedUsers={mockPicked} />,
}));

const Stack = createNativeStackNavigator<ParamListBase>();
const Empty = () => null;
const sandbox = sandboxFor('ada');

test('the conversation takes the place of the form, also below what was opened meanwhile', async () => {
  for (const username of ['sam', 'yuki']) {
    const { guid } = sandbox.state.members.lookUp(username)!;
    mockPicked.push({ guid } as (typeof mockPicked)[number]);
  }
  const navigation = createNavigationContainerRef<ParamListBase>();
  // Sends what the app dispatches to the container of this test, whose routes are read below.
  screens.dispatch.mockImplementation((action: NavigationAction) => navigation.dispatch(action));
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen component={ChatNewScreen} name="ChatNew" />
        <Stack.Screen component={Empty} name="Activity" />
        <Stack.Screen component={Empty} name="ChatStack" />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Names the routes from the bottom of the stack to the top.
  const getScreens = () => navigation.getRootState()?.routes.map(({ name }) => name);
  fireEvent.press(screen.getByText('Create chat'));
  // Pushed right after the press, without waiting for the new room, so the form is no longer on
  // top when the conversation arrives.
  act(() => navigation.dispatch(StackActions.push('Activity')));
  await waitFor(() => expect(getScreens()).toContain('ChatStack'));
  // The stack goes from ChatNew, to ChatNew and Activity, to ChatStack and Activity. The order
  // shows that the form was replaced where it stood.
  expect(getScreens()).toEqual(['ChatStack', 'Activity']);
});
