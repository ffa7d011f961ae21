/*
 * Checks where a person ends up after leaving a conversation, once with the conversation opened on
 * a stack and once with it as a tab. The details screen offers the button, which calls the
 * function that the conversation provides through `CloseConversationContext`.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { use } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { registerScreens } from '@/frame/navigation/screens';
import { Button } from '@/kit/buttons/Button';
import '@/registerServices';
import { PHONE } from '../../../testing/InScreen';
import { renderOnStack } from '../../../testing/renderOnStack';
import ChatConversationStack from './ChatConversationStack';
import { CloseConversationContext } from './CloseConversationContext';

function Details() {
  return <Button onPress={use(CloseConversationContext)}>Leave</Button>;
}
const Empty = () => null;

registerScreens({
  Chat: async () => ({ default: Empty }),
  ChatDetails: async () => ({ default: Details }),
  ChatMembers: async () => ({ default: Empty }),
  ChatAddUsers: async () => ({ default: Empty }),
  ChatImageGallery: async () => ({ default: Empty }),
});

/**
 * Names the nested screen and its params, so the conversation starts in room 7.
 */
const room = { screen: 'Chat', params: { roomGuid: '7' } };

test('whoever leaves a room is where the conversation was opened', async () => {
  const { navigation, getScreen } = renderOnStack(ChatConversationStack, room);
  act(() => navigation.navigate('ChatDetails'));
  fireEvent.press(await screen.findByText('Leave'));
  expect(getScreen()).toBe('Second');
});

test('whoever leaves a room that is a section is in the first one', async () => {
  const Tabs = createBottomTabNavigator();
  const navigation = createNavigationContainerRef<Record<string, object | undefined>>();
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <NavigationContainer ref={navigation}>
        <Tabs.Navigator screenOptions={{ headerShown: false }}>
          <Tabs.Screen component={Empty} name="Newsfeed" />
          <Tabs.Screen component={ChatConversationStack} initialParams={room} name="Walk" />
        </Tabs.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );
  act(() => navigation.navigate('Walk'));
  // Leaving from the second screen means that the section holds more than 'Chat' when it is
  // renewed.
  act(() => navigation.navigate('ChatDetails'));
  fireEvent.press(await screen.findByText('Leave'));
  // 'Newsfeed' is the first tab, which is where leaving leads when the conversation is itself a
  // section.
  expect(navigation.getCurrentRoute()?.name).toBe('Newsfeed');

  act(() => navigation.navigate('Walk'));
  // 'Chat' rather than 'ChatDetails' shows that the nested stack was dropped, and the params show
  // that the room was kept.
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'Chat', params: room.params });
});
