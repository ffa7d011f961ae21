import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';

import { IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Avatar } from '@/kit/avatar/Avatar';
import { TagsInput, type TagsInputControls } from '@/kit/inputs/TagsInput';
import { KeyboardSpacingView } from '@/kit/layout/KeyboardSpacingView';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import SmartImage from '@/kit/media/SmartImage';
import { Screen } from '@/kit/screens/Screen';
import { TextMeasurer } from '@/kit/text/TextMeasurer';
import { RemoveButton } from '@/media/attachments/RemoveButton';
import { RichEmbedPreview } from '@/media/linkPreview/RichEmbedPreview';
import { useCurrentUser } from '@/network/sessions/useCurrentUser';
import { runAfterInteractions } from '@/platform/runAfterInteractions';

import { ComposeAudienceSelector } from '../audience/ComposeAudienceSelector';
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
  writing: [{ flexDirection: 'row', gap: 12, paddingTop: 8 }],
  texts: ['flexContainer'],
  text: ['colorPrimaryText'],
  medium: [{ marginTop: 12 }],
  picture: [{ width: '100%', aspectRatio: 1.5, borderRadius: 8 }],
  remove: [{ position: 'absolute', top: 12, right: 12 }],
  bar: ['borderTopHair', 'bcolorPrimaryBorder', 'bgPrimaryBackground'],
});

/** Where posts are written. */
export const ComposeScreen = observer(function ComposeScreen({
  navigation,
  route,
}: RouteScreenProps<'Compose'>) {
  const store = useComposeStore({ navigation, route });
  const input = useRef<TagsInputControls>(null);
  const options = useRef<PosterOptionsControls>(null);
  const { embed, isEdit } = store;
  const user = useCurrentUser();

  const close = useLeaving(store, navigation);
  useFocusEffect(useCallback(() => store.onScreenFocused(), [store]));

  const { createMode = 'post' } = route.params ?? {};
  const isTextFirst = createMode === 'post' || createMode === 'boost';
  useEffect(() => {
    if (!isTextFirst) return;
    let timer: ReturnType<typeof setTimeout>;
    runAfterInteractions(() => {
      timer = setTimeout(() => input.current?.focus(), BEFORE_FOCUS);
    });
    return () => clearTimeout(timer);
  }, [isTextFirst]);

  const { i18n } = serviceLocator;
  return (
    <ComposeContext value={store}>
      <Screen edges={IS_IOS ? ['top'] : ['top', 'bottom']} safe>
        <ComposeTopBar onPressBack={close} store={store} />
        {/* What is added now would be lost with the screen. */}
        <View pointerEvents={store.posting ? 'none' : 'auto'} style={styles.page}>
          <ScrollView
            contentContainerStyle={styles.content}
            keyboardDismissMode="none"
            keyboardShouldPersistTaps="handled"
            onScroll={({ nativeEvent }) => store.setScrollOffset(nativeEvent.contentOffset.y)}
            scrollEventThrottle={64}
            showsVerticalScrollIndicator={false}
          >
            {!isEdit && <ComposeAudienceSelector store={store} />}
            <View style={styles.writing}>
              <Avatar size="small" source={user?.getAvatarSource('medium')} />
              {!store.noText && (
                <View style={styles.texts}>
                  <TagsInput
                    ref={input}
                    accessibilityLabel={i18n.t('capture.placeholder')}
                    onChangeText={(text) => store.setText(text)}
                    onSelectionChange={(event) => void store.selectionChanged(event)}
                    placeholder={i18n.t('capture.placeholder')}
                    placeholderTextColor={serviceLocator.styles.getColor('TertiaryText')}
                    testID="PostInput"
                    text={store.text}
                    textStyle={[styles.text, { fontSize: store.fontSize }]}
                  />
                </View>
              )}
            </View>
            {store.attachments.attachments.map((slot) => (
              <View key={slot.uri} style={styles.medium}>
                <SmartImage source={{ uri: slot.uri }} style={styles.picture} />
                {!isEdit && (
                  <RemoveButton
                    iconSize={26}
                    onPress={() => store.attachments.removeMedia(slot)}
                    size={35}
                    style={styles.remove}
                  />
                )}
              </View>
            ))}
            {embed.hasRichEmbed && embed.meta && (
              <RichEmbedPreview
                isEdit={isEdit}
                meta={embed.meta}
                onRemove={() => embed.clearRichEmbed()}
              />
            )}
          </ScrollView>
          <TextMeasurer />
          <KeyboardSpacingView enabled safe={!IS_IOS} style={styles.bar}>
            <ComposeBottomBar
              onHashtag={() => options.current?.navigateTo('TagSelector')}
              onOptions={() => options.current?.show()}
              onSupervelm={() => void store.openSupervelmModal()}
              store={store}
            />
          </KeyboardSpacingView>
        </View>
        <PosterOptionsSheet ref={options} />
      </Screen>
    </ComposeContext>
  );
});
