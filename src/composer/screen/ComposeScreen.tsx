/*
 * Lays out the composer and joins its parts around one store, which holds the post. The bars and
 * inputs get the store as a prop, and the context offers it to whatever is rendered inside, the
 * options sheet included. Refs let the parts reach each other: the bottom bar opens the sheet, and
 * the autocomplete works with the input and the scroll view. Closing from the top bar goes through
 * the function that useLeaving returns, and a timer puts the cursor into the text after opening.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { Platform, ScrollView, View } from 'react-native';

import { IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Avatar } from '@/kit/avatar/Avatar';
import { KeyboardSpacingView } from '@/kit/layout/KeyboardSpacingView';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Screen } from '@/kit/screens/Screen';
import { TextMeasurer } from '@/kit/text/TextMeasurer';
import { RichEmbedPreview } from '@/media/linkPreview/RichEmbedPreview';
import { useCurrentUser } from '@/network/sessions/useCurrentUser';
import { runAfterInteractions } from '@/platform/runAfterInteractions';

import { ComposeAudienceSelector } from '../audience/ComposeAudienceSelector';
import { ComposerAutoComplete } from '../inputs/ComposerAutoComplete';
import { ComposerMediaPreview } from '../inputs/ComposerMediaPreview';
import { ComposerTextInput, type ComposerTextInputControls } from '../inputs/ComposerTextInput';
import { RevelmPreview } from '../inputs/RevelmPreview';
import { PickingTile } from '../inputs/PickingTile';
import { TitleInput } from '../inputs/TitleInput';
import { TitleToggle } from '../inputs/TitleToggle';
import { type PosterOptionsControls, PosterOptionsSheet } from '../options/PosterOptionsSheet';
import { ComposeContext } from '../store/ComposeContext';
import { useComposeStore } from '../store/useComposeStore';
import { ComposeBottomBar } from './ComposeBottomBar';
import { ComposeTopBar } from './ComposeTopBar';
import { useLeaving } from './useLeaving';

/** What the screen still needs after it has opened, in milliseconds. */
const BEFORE_FOCUS = 300;

const styles = themedStyleSheet({
  page: ['flexContainer'],
  content: ['paddingHorizontal4x', { paddingBottom: 35 }],
  options: ['rowJustifySpaceBetween', 'alignCenter'],
  writing: [{ flexDirection: 'row', gap: 12, paddingTop: 8 }],
  texts: ['flexContainer'],
  bar: ['borderTopHair', 'bcolorPrimaryBorder', 'bgPrimaryBackground'],
});

/** Where posts are written. */
export const ComposeScreen = observer(function ComposeScreen({
  navigation,
  route,
}: RouteScreenProps<'Compose'>) {
  const store = useComposeStore({ navigation, route });
  // Empty while the store wants no text, as the input is not rendered then; calls through it
  // therefore have to allow for null.
  const input = useRef<ComposerTextInputControls>(null);
  // The hashtag button goes straight to the tag screen with navigateTo, and the cog opens the
  // sheet with show.
  const options = useRef<PosterOptionsControls>(null);
  const page = useRef<ScrollView>(null);
  // Told by the options sheet. The sheet lies outside the view that this hides, or a screen reader
  // would lose the options along with the page.
  const [isCovered, setCovered] = useState(false);
  const { attachments, embed, entity, isEdit, isRevelm, picking } = store;
  // In a quote the entity is itself the quoted post. In an edit it is the post being changed, and
  // the quoted one hangs on it. A new post has neither, and no preview is shown.
  const quoted = isRevelm ? entity : isEdit && entity?.revelm_object;
  const user = useCurrentUser();

  const close = useLeaving(store, navigation);
  // The effect runs again whenever its callback changes, so without useCallback it would run after
  // each render and not just on focus. What onScreenFocused returns, if it is a function, is run
  // when the screen loses the focus.
  useFocusEffect(useCallback(() => store.onScreenFocused(), [store]));

  // Without params the screen opens as a plain post. The modes other than 'post' and 'boost' open
  // without the keyboard.
  const { createMode = 'post' } = route.params ?? {};
  const isTextFirst = createMode === 'post' || createMode === 'boost';
  useEffect(() => {
    if (!isTextFirst) return;
    let timer: ReturnType<typeof setTimeout>;
    // Two waits follow each other: first for running interactions, then BEFORE_FOCUS on top. The
    // conditions are checked when the timer fires, as another screen may have opened or the post
    // may have been sent in the meantime.
    runAfterInteractions(() => {
      timer = setTimeout(() => {
        // A question may lie over it by now, with a field of its own. Or it is on its way already.
        if (navigation.isFocused() && !store.posting) input.current?.focus();
      }, BEFORE_FOCUS);
    });
    return () => clearTimeout(timer);
  }, [isTextFirst, navigation, store]);

  const { i18n } = serviceLocator;
  // The top bar stands outside the view that ignores touches while posting, so the composer can
  // still be closed then. Taps on buttons in the scroll view work while the keyboard is open,
  // because of the 'handled' setting, and do not merely put it away. The scroll offset reaches the
  // store at intervals of about 64 ms, not for each frame. The edge at the bottom is left to the
  // spacing view on iOS and to the screen elsewhere.
  return (
    <ComposeContext value={store}>
      <Screen edges={IS_IOS ? ['top'] : ['top', 'bottom']} safe>
        <View
          // Browsers hear it from the sheet, which keeps the focus there.
          aria-hidden={Platform.OS !== 'web' && isCovered}
          // A view that comes and goes with its props would take the focus from the text.
          collapsable={false}
          style={styles.page}
        >
          <ComposeTopBar onPressBack={close} store={store} />
          {/* What is added now would be lost with the screen. */}
          <View pointerEvents={store.posting ? 'none' : 'auto'} style={styles.page}>
            <ScrollView
              ref={page}
              contentContainerStyle={styles.content}
              keyboardDismissMode="none"
              keyboardShouldPersistTaps="handled"
              onScroll={({ nativeEvent }) => store.setScrollOffset(nativeEvent.contentOffset.y)}
              scrollEventThrottle={64}
              showsVerticalScrollIndicator={false}
            >
              {(!isEdit || attachments.hasAttachment) && (
                <View style={styles.options}>
                  {isEdit ? <View /> : <ComposeAudienceSelector store={store} />}
                  {attachments.hasAttachment && <TitleToggle store={store} />}
                </View>
              )}
              <View style={styles.writing}>
                <Avatar size="small" source={user?.getAvatarSource('medium')} />
                {!store.noText && (
                  <View style={styles.texts}>
                    {store.isTitleOpen && <TitleInput store={store} />}
                    <ComposerTextInput
                      ref={input}
                      placeholder={i18n.t(
                        attachments.hasAttachment ? 'description' : 'capture.placeholder',
                      )}
                      store={store}
                    />
                  </View>
                )}
              </View>
              <ComposerMediaPreview store={store} />
              {picking && <PickingTile onRemove={() => store.stopPicking()} />}
              {quoted && <RevelmPreview entity={quoted} />}
              {embed.hasRichEmbed && embed.meta && (
                <RichEmbedPreview
                  isEdit={isEdit}
                  meta={embed.meta}
                  onRemove={() => embed.clearRichEmbed()}
                />
              )}
            </ScrollView>
            <TextMeasurer />
            <ComposerAutoComplete inputRef={input} scrollViewRef={page} store={store} />
            <KeyboardSpacingView enabled safe={!IS_IOS} style={styles.bar}>
              <ComposeBottomBar
                onHashtag={() => options.current?.navigateTo('TagSelector')}
                onOptions={() => options.current?.show()}
                onSupervelm={() => void store.openSupervelmModal()}
                store={store}
              />
            </KeyboardSpacingView>
          </View>
        </View>
        <PosterOptionsSheet ref={options} onCover={setCovered} />
      </Screen>
    </ComposeContext>
  );
});
