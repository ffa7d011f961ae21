/*
 * Draws the hashtag step: a scrolling list of tags between a header and the Continue button.
 * `SuggestedTags` gets only styles from here; the button reads the shared `hashtag` store to know
 * whether the member may go on. Continue ends onboarding at once, without a visit to the other
 * steps.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Screen } from '@/kit/screens/Screen';
import { useLegacyStores } from '@/models/stores/getStores';
import { SuggestedTags } from '../SuggestedTags';
import { ContinueButton } from './ContinueButton';
import { finishOnboarding } from './finishOnboarding';
import { OnboardingHeader } from './OnboardingHeader';

const styles = themedStyleSheet({
  scroll: ['flexContainer', 'paddingHorizontal2x'],
  tag: [
    'bcolorPrimaryBorder',
    { margin: 8, padding: 12, paddingHorizontal: 20, borderRadius: 25, borderWidth: 1 },
  ],
  selectedTag: ['bgLink', 'bcolorLink'],
  text: ['colorSecondaryText', 'fontM', 'bold'],
  selectedText: ['colorButtonText'],
});

/** Asks a new member what they are interested in. */
export const HashTagsScreen = observer(function HashTagsScreen() {
  // The component has to stay an `observer`: `loading` and `hasEnough` are read while rendering,
  // and the button would otherwise not follow them.
  const { hashtag } = useLegacyStores();
  return (
    <Screen safe>
      <OnboardingHeader
        description="Select at least 3 tags that are of interest to you. This helps us recommend relevant content."
        title="Hashtags"
      />
      <ScrollView style={styles.scroll}>
        <SuggestedTags
          tagSelectedStyle={styles.selectedTag}
          tagStyle={styles.tag}
          textSelectedStyle={styles.selectedText}
          textStyle={styles.text}
        />
      </ScrollView>
      <ContinueButton disabled={hashtag.loading || !hashtag.hasEnough} onPress={finishOnboarding} />
    </Screen>
  );
});
