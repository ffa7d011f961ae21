/*
 * Shows suggested hashtags in a modal sheet and closes on Done once the hashtag store reports that
 * enough are chosen. SuggestedTags draws the tags and gets nothing but styles from here, so the
 * result is read back from the shared store and not passed between the two. The header's back
 * button leaves without that check. Either way, unmounting reloads the in-feed notices.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { LegacyButton } from '@/kit/buttons/LegacyButton';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { withAlpha } from '@/kit/layout/withAlpha';
import { ModalContainer } from '@/kit/sheets/ModalContainer';
import { MText } from '@/kit/typography/MText';
import { getStores } from '@/models/stores/getStores';
import { SuggestedTags } from '../SuggestedTags';

/**
 * Lies over the lowest 80 points of the list. Without pointerEvents 'none' it would catch the
 * touches meant for the tags under it.
 */
const { fade } = StyleSheet.create({
  fade: { position: 'absolute', bottom: 0, height: 80, width: '100%', pointerEvents: 'none' },
});

const styles = themedStyleSheet({
  frame: ['alignSelfCenterMaxWidth'],
  content: ['flexContainer', 'paddingHorizontal4x'],
  tags: ['flexContainer'],
  scrolled: ['paddingBottom7x'],
  description: ['colorPrimaryText', 'fontLM', 'textCenter', 'marginBottom2x'],
  tag: [
    {
      margin: 8,
      padding: 12,
      borderRadius: 25,
      borderWidth: 1,
      borderColor: '#979797',
    },
  ],
  selectedTag: ['bcolorIconActive'],
  text: ['colorSecondaryText', 'fontLM', 'bold'],
  selectedText: ['colorPrimaryText'],
  button: ['marginVertical4x'],
});

/** The tags that the member follows among those that many like. */
export default function SelectHashtagsScreen({ navigation }: RouteScreenProps<'SelectHashtags'>) {
  const { i18n, styles: theme } = serviceLocator;
  // Needed as a plain value, since the gradient runs from this colour at alpha 0 to the same
  // colour in full, which makes the tags fade into the screen.
  const background = theme.getColor('PrimaryBackground');
  // Nothing happens on mount: the returned function is the cleanup, which the empty dependency
  // list puts off until the screen is gone.
  useEffect(() => () => void serviceLocator.resolve('inFeedNotices').load(), []);

  // Reads the store at the moment of the press, so this component need not observe it. When there
  // are too few tags the screen stays open with a warning.
  const finish = () => {
    if (getStores().hashtag.hasEnough) navigation.goBack();
    else showNotification(i18n.t('onboarding.selectThreeTags'), 'warning');
  };

  return (
    <ModalContainer
      contentContainer={styles.frame}
      onPressBack={() => navigation.goBack()}
      title="Hashtags"
    >
      <View style={styles.content}>
        <View style={styles.tags}>
          <ScrollView contentContainerStyle={styles.scrolled}>
            <MText style={styles.description}>{i18n.t('onboarding.hashtagDescription')}</MText>
            <SuggestedTags
              tagSelectedStyle={styles.selectedTag}
              tagStyle={styles.tag}
              textSelectedStyle={styles.selectedText}
              textStyle={styles.text}
            />
          </ScrollView>
          <LinearGradient colors={[withAlpha(background, 0), background]} style={fade} />
        </View>
        <LegacyButton containerStyle={styles.button} onPress={finish} text={i18n.t('done')} />
      </View>
    </ModalContainer>
  );
}
