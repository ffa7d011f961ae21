/*
 * Draws what a boost promotes. The type of the raw `entity` record picks the body, and the body
 * gets `mappedEntity`, the model built from that same record, which is why the casts to a user or
 * group hold. A post is drawn by the shared activity component; channels and groups share one row
 * with a description below.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FONT_FAMILY } from '@/foundation/styles/tokens';
import { decodeText } from '@/foundation/text/decodeText';
import type { AppNavigation } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { abbrev } from '@/kit/controls/abbrev';
import { MenuItem, type MenuItemProps } from '@/kit/menus/MenuItem';
import { B1, B2 } from '@/kit/typography/texts';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { GroupModel } from '@/models/entities/GroupModel';
import type { UserModel } from '@/models/entities/UserModel';
import { Activity } from '@/posts/activity/Activity';
import { ChannelBadges } from '@/posts/owner/ChannelBadges';
import { BoostStatus } from '../boostEnums';
import { useTranslation } from '../useTranslation';
import type { BoostProps } from './Boost';

const styles = StyleSheet.create({ name: { fontFamily: FONT_FAMILY.bold } });

/** The post, channel or group that is promoted. */
export const BoostEntity = observer(function BoostEntity({ boost }: BoostProps) {
  const t = useTranslation();
  const { entity, mappedEntity } = boost;
  switch (entity?.type) {
    // Covers both a boost whose entity is gone and a record without a type.
    case undefined:
      return null;
    case 'activity':
      return <ActivityBody boost={boost} />;
    case 'user':
      return <UserBody channel={mappedEntity as UserModel} />;
    case 'group':
      return <GroupBody group={mappedEntity as GroupModel} />;
    default:
      // The type is named in the text, so type "object" with subtype "image" reads "Entity object
      // image not supported". A missing subtype becomes an empty string.
      return (
        <B1 color="secondary" horizontal="L" vertical="L">
          {t('Entity {{type}} {{subtype}} not supported', {
            type: entity?.type,
            subtype: entity?.subtype ?? '',
          })}
        </B1>
      );
  }
});

const ActivityBody = observer(function ActivityBody({ boost }: BoostProps) {
  const navigation = useNavigation<AppNavigation>();
  // The results of the boost stand below.
  const hasResults = [BoostStatus.APPROVED, BoostStatus.COMPLETED].includes(boost.boost_status);
  return (
    <Activity
      borderless
      entity={boost.mappedEntity as ActivityModel}
      hideMetrics={hasResults}
      hideTabs
      navigation={navigation}
    />
  );
});

/**
 * `push` puts a new screen on the stack even if another channel is already open beneath. The model
 * goes along with the guid, as the card already has it.
 */
function UserBody({ channel }: { channel: UserModel }) {
  const navigation = useNavigation<AppNavigation>();
  return (
    <PublisherRow
      avatar={channel.getAvatarSource('small')}
      description={channel.briefdescription}
      icon={<ChannelBadges channel={channel} />}
      onPress={() => navigation.push('Channel', { guid: channel.guid, entity: channel })}
      subtitle={`@${channel.username}`}
      title={channel.name}
    />
  );
}

/**
 * The label is the shared translation of "members" in lower case, after the shortened count: "@"
 * and a username take that place for a channel.
 */
function GroupBody({ group }: { group: GroupModel }) {
  const navigation = useNavigation<AppNavigation>();
  const { i18n } = serviceLocator;
  return (
    <PublisherRow
      avatar={group.getAvatar('small').source}
      description={group.briefdescription}
      noIcon
      onPress={() => navigation.push('GroupView', { guid: group.guid, group })}
      subtitle={`${abbrev(group.membersCount)} ${i18n.t('members').toLowerCase()}`}
      title={group.name ?? ''}
    />
  );
}

interface PublisherRowProps extends MenuItemProps {
  description: string;
  onPress: () => void;
}

/**
 * `description` and `onPress` are taken out before the rest is spread on the menu item: the first
 * is drawn below the row, and the second is wrapped against double taps. As the spread comes last,
 * a caller can override the defaults above it. An empty description leaves out its block, and with
 * it the bottom spacing.
 */
function PublisherRow({ description, onPress, ...rowProps }: PublisherRowProps): ReactNode {
  return (
    <>
      <MenuItem
        // A button must not hold another, and in what is read as one thing a phone finds none.
        accessibilityRole="none"
        accessible={false}
        borderless
        isRightIconButton
        onPress={useSingleTap(onPress)}
        titleStyle={styles.name}
        {...rowProps}
      />
      {description !== '' && (
        <B2 bottom="L" color="secondary" horizontal="L">
          {decodeText(description)}
        </B2>
      )}
    </>
  );
}
