import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { followChanges } from '@/models/entities/viewerChanges';

import { DeletedRevelm } from '../overlays/DeletedRevelm';
import { ActivityContainer } from './ActivityContainer';

const styles = themedStyleSheet({
  notice: [
    'bgTertiaryBackground',
    'marginHorizontal4x',
    'marginVertical3x',
    'padding4x',
    { borderRadius: 12 },
  ],
  text: ['textCenter', 'fontM', { opacity: 0.7 }],
  owner: ['bold'],
});

export interface QuotedPostProps {
  /** The post that quotes. */
  entity: ActivityModel;
  quoted: ActivityModel;
  navigation?: AppNavigation;
  /** The quoted post as it is drawn. */
  children: ReactNode;
}

/** A quoted post in its frame, or a notice where it was deleted or the viewer has blocked its owner. */
export const QuotedPost = observer(function QuotedPost({
  entity,
  quoted,
  navigation,
  children,
}: QuotedPostProps) {
  // The viewer may edit, unlock or delete it where another list shows it.
  useEffect(() => followChanges(quoted), [quoted]);
  if (quoted.is_deleted) return <DeletedRevelm />;
  if (!serviceLocator.resolve('blockList').has(quoted.owner_guid)) {
    return <ActivityContainer entity={entity}>{children}</ActivityContainer>;
  }
  const owner = quoted.getOwner();
  const openChannel = () => navigation?.push('Channel', { guid: owner?.guid ?? quoted.owner_guid });
  return (
    <View style={styles.notice}>
      <MText style={styles.text}>
        {serviceLocator.i18n.t('activity.revelmBlocked')}
        {owner && (
          <MText accessibilityRole="link" onPress={openChannel} style={styles.owner}>
            {` @${owner.username}`}
          </MText>
        )}
      </MText>
    </View>
  );
});
