/*
 * Shows the comments of one entity in a navigation stack of its own, with a single input below the
 * stack. The context hands setShownStore to the screens, and the store given to it is the one that
 * the input and goBack work on. A parent component steps back through the sheet with the ref.
 */
import {
  BaseNavigationContainer,
  createNavigationContainerRef,
  NavigationIndependentTree,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { CommentInput } from './CommentInput';
import { CommentLevelContext } from './CommentLevelContext';
import { CommentList } from './CommentList';
import type { CommentRoutes } from './commentRoutes';
import type { CommentsStore } from './CommentsStore';
import { ReplyScreen } from './ReplyScreen';

const Stack = createStackNavigator<CommentRoutes>();

const styles = StyleSheet.create({ fill: { flex: 1 } });

export interface CommentSheetControls {
  /** Closes the input or leaves the replies. Answers false if neither was there. */
  goBack(): boolean;
}

export interface CommentSheetProps {
  store: CommentsStore;
  title?: string;
  ref?: Ref<CommentSheetControls>;
}

/** Comments, their replies, and the replies to those: screens of their own inside one sheet. */
export function CommentSheet({ store, title, ref }: CommentSheetProps) {
  // The initialiser runs once, so the ref stays the same object through later renders.
  const [levels] = useState(() => createNavigationContainerRef<CommentRoutes>());
  // Takes the store prop only at the first render; after that, only setShownStore changes it.
  const [shownStore, setShownStore] = useState(store);

  useImperativeHandle(ref, () => ({
    goBack() {
      // The input goes before the level. With it open over the replies, the first call closes it,
      // the second returns to the comments, and the third answers false.
      if (shownStore.showInput) shownStore.setShowInput(false);
      else if (levels.canGoBack()) levels.goBack();
      else return false;
      return true;
    },
  }));

  useEffect(() => {
    // Number also takes a count that is a string. An undefined count gives NaN, which is not 0, so
    // the input stays shut.
    const isEmpty = Number(store.entity['comments:count']) === 0;
    if (isEmpty && serviceLocator.permissions.canComment()) store.setShowInput(true);
  }, [store]);

  const { styles: theme } = serviceLocator;
  return (
    <View style={styles.fill}>
      <CommentLevelContext.Provider value={setShownStore}>
        <NavigationIndependentTree>
          <BaseNavigationContainer ref={levels} theme={theme.navTheme}>
            <Stack.Navigator
              screenOptions={{
                headerShown: false,
                animation: 'slide_from_right',
                cardStyle: {
                  backgroundColor: theme.getColor('SecondaryBackground'),
                  overflow: 'visible',
                },
              }}
            >
              <Stack.Screen initialParams={{ title }} name="Comments">
                {({ navigation }) => <CommentList navigation={navigation} store={store} />}
              </Stack.Screen>
              <Stack.Screen
                component={ReplyScreen}
                initialParams={{ parentCommentsStore: store }}
                name="ReplyComment"
              />
            </Stack.Navigator>
          </BaseNavigationContainer>
        </NavigationIndependentTree>
      </CommentLevelContext.Provider>
      <CommentInput store={shownStore} />
    </View>
  );
}
