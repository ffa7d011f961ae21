/*
 * Draws the bar above one level of a thread. Whether the store has a parent decides the left side:
 * replies get an arrow that goes back one screen, the comments on the post get a title and their
 * number. The button on the right closes the whole sheet from any level.
 */
import { useBottomSheet } from '@gorhom/bottom-sheet';
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { IconButton } from '@/kit/icons/IconButton';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import { H4 } from '@/kit/typography/texts';
import { toCount } from '@/models/entities/toCount';

import type { CommentNavigation, CommentRoute } from './commentRoutes';
import type { CommentsStore } from './CommentsStore';

/**
 * The list follows the bar in the tree and would be painted over its shadow, which `zIndex`
 * prevents. `back` turns the right arrow by 180 degrees to make it point left.
 */
const styles = themedStyleSheet({
  row: [
    'bgPrimaryBackground',
    'borderBottomHair',
    'bcolorPrimaryBorder',
    'paddingHorizontal4x',
    'paddingVertical2x',
    {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      boxShadow: '0 1px 3px rgba(0, 0, 0, 0.1)',
      zIndex: 1,
    },
  ],
  count: ['colorSecondaryText'],
  back: [{ transform: [{ rotate: '180deg' }] }],
});

export interface CommentListHeaderProps {
  store: CommentsStore;
  /** Of the sheet. */
  navigation: CommentNavigation;
}

/** Names the listing, and leads out of it. */
export const CommentListHeader = observer(function CommentListHeader({
  store,
  navigation,
}: CommentListHeaderProps) {
  const { i18n } = serviceLocator;
  // The title is read only where there is no parent, and a route without one falls back to the
  // general word for comments.
  const { params } = useRoute<CommentRoute<'Comments'>>();
  // Taken from context, so this has to be rendered inside the bottom sheet; the hook throws
  // elsewhere.
  const sheet = useBottomSheet();
  // Replies of all levels count here: three comments with four replies between them show 7. At
  // zero no number is shown.
  const count = toCount(store.entity['comments:count']);
  return (
    <View style={styles.row}>
      {store.parent ? (
        <IconButton
          accessibilityLabel={i18n.t('back')}
          name="arrow-right"
          onPress={() => navigation.goBack()}
          size="large"
          style={styles.back}
        />
      ) : (
        <H4 accessibilityRole="header">
          {params?.title ?? i18n.t('comments.comments')}
          {count > 0 && <MText style={styles.count}>{`  ${count}`}</MText>}
        </H4>
      )}
      <IconButton accessibilityLabel={i18n.t('close')} name="close" onPress={() => sheet.close()} />
    </View>
  );
});
