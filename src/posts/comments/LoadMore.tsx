/*
 * Renders one end of a comment listing from the store's flags: a spinner while that end loads, a
 * button while more can be loaded, or else, at the earlier end, the offer to show held-back
 * comments. As an observer it renders again when those flags change.
 */
import { observer } from 'mobx-react-lite';
import { ActivityIndicator } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MPressable } from '@/kit/buttons/MPressable';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B3 } from '@/kit/typography/texts';

import type { CommentsStore } from './CommentsStore';
import { SpamPrompt } from './SpamPrompt';

const styles = themedStyleSheet({
  row: [
    'padding3x',
    'gap1x',
    // The comments stand still when the spinner comes.
    { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  ],
});

export interface LoadMoreProps {
  store: CommentsStore;
  /** Stands where the later comments go on, not the earlier ones. */
  next?: boolean;
  /** Before a page is asked for. */
  onLoad?: () => void;
}

/** An end of a listing. */
export const LoadMore = observer(function LoadMore({ store, next = false, onLoad }: LoadMoreProps) {
  const { i18n, styles: theme } = serviceLocator;
  // `loadComments` takes whether earlier comments are wanted, the reverse of `next`: at the
  // default end it gets true.
  const load = () => {
    onLoad?.();
    void store.loadComments(!next);
  };
  // Tested before the button, so no second page can be asked for here while one is loading.
  if (next ? store.loadingNext : store.loadingPrevious) {
    return <ActivityIndicator color={theme.getColor('Link')} size="small" style={styles.row} />;
  }
  if (next ? store.loadNext : store.loadPrevious) {
    return (
      <MPressable onPress={load} style={styles.row}>
        <VectorIcon
          color={theme.getColor('SecondaryText')}
          name="update"
          size={16}
          type="material"
        />
        <B3 color="secondary">{i18n.t(next ? 'activity.loadLater' : 'activity.loadEarlier')}</B3>
      </MPressable>
    );
  }
  // Reached only when no page is loading or left at this end.
  const hasSpam = !next && store.spamComments.length > 0 && !store.spamCommentsShown;
  return hasSpam && <SpamPrompt onPress={() => store.showSpamComments()} />;
});
