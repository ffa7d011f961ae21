/*
 * Leads on from the highlights to the top feed, with a small button that is pulled up over their
 * edge. What a press does is left to the parent, and the stored dismissal decides whether there is
 * a button at all.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';

import { HIGHLIGHTS } from './useInfiniteNewsfeed';
import { useDismissible } from '../lists/useDismissible';

const styles = StyleSheet.create({
  // Over the lower edge of the last highlight.
  container: { marginTop: -22 },
});

interface SeeMoreTopPostsButtonProps {
  onSeeTopFeedPress: () => void;
}

/** Below the highlights of a newsfeed. */
export const SeeMoreTopPostsButton = withErrorBoundary(
  observer(function SeeMoreTopPostsButton({ onSeeTopFeedPress }: SeeMoreTopPostsButtonProps) {
    // Asks by the key that the newsfeed hook exports for the highlights: once that is dismissed,
    // the button goes too.
    if (useDismissible(HIGHLIGHTS).isDismissed) return null;
    return (
      <View style={styles.container}>
        <Button align="center" mode="solid" onPress={onSeeTopFeedPress} size="small" type="action">
          {serviceLocator.i18n.t('newsfeed.seeMoreTopPosts')}
        </Button>
      </View>
    );
  }),
);
