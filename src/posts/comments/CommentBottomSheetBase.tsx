/*
 * Holds the comments of an entity and the replies to them as a small stack navigator, with one
 * input below it that all levels share. The navigation tree is independent, so pushing replies
 * moves only within the sheet and not the app around it. Screens receive setShownStore through the
 * context and name the store that the input writes to. The owner of the sheet steers it through
 * the ref, mainly to go back one step at a time.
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
import { CommentInputContext } from './CommentInputContext';
import { CommentList } from './CommentList';
import type { CommentRoutes } from './commentRoutes';
import type { CommentsStore } from './CommentsStore';
import { ScreenReplyComment } from './ScreenReplyComment';

const Stack = createStackNavigator<CommentRoutes>();

const styles = StyleSheet.create({ fill: { flex: 1 } });

export interface CommentBottomSheetControls {
  /** Closes the input or leaves the replies. Answers false if neither was there. */
  goBack(): boolean;
}

export interface CommentBottomSheetProps {
  store: CommentsStore;
  title?: string;
  ref?: Ref<CommentBottomSheetControls>;
}

/** Comments, their replies, and the replies to those: screens of their own inside one sheet. */
export function CommentBottomSheetBase({ store, title, ref }: CommentBottomSheetProps) {
  // Created in a state initializer, so each mounted sheet keeps one container ref of its own
  // across renders.
  const [levels] = useState(() => createNavigationContainerRef<CommentRoutes>());
  // The store behind the shared input. It starts with that of the sheet, and a new store prop
  // alone does not change it; that takes a call through the context.
  const [shownStore, setShownStore] = useState(store);

  // There is no dependency list, so the handle is renewed with each render and goBack sees the
  // current shownStore, not the first one.
  useImperativeHandle(ref, () => ({
    goBack() {
      // The input comes first: with the input open above a list of replies, one call closes it and
      // the next leaves the replies. False tells the caller that nothing was left to undo in here.
      if (shownStore.showInput) shownStore.setShowInput(false);
      else if (levels.canGoBack()) levels.goBack();
      else return false;
      return true;
    },
  }));

  useEffect(() => {
    // A count of 0 or "0" is taken as empty. A missing count becomes NaN and does not open the
    // input.
    const isEmpty = Number(store.entity['comments:count']) === 0;
    if (isEmpty && serviceLocator.permissions.canComment()) store.setShowInput(true);
  }, [store]);

  const { styles: theme } = serviceLocator;
  return (
    <View style={styles.fill}>
      <CommentInputContext.Provider value={setShownStore}>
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
                component={ScreenReplyComment}
                initialParams={{ parentCommentsStore: store }}
                name="ReplyComment"
              />
            </Stack.Navigator>
          </BaseNavigationContainer>
        </NavigationIndependentTree>
      </CommentInputContext.Provider>
      <CommentInput store={shownStore} />
    </View>
  );
}
