/*
 * Shows one group as a radio row with its avatar, name and shortened member count, and redraws
 * when observed fields of the group change.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { abbrev } from '@/kit/controls/abbrev';
import type { GroupModel } from '@/models/entities/GroupModel';
import { Image } from '@/platform/Image';

import { AudienceRow } from './AudienceRow';

/**
 * Matches the circle of ChoiceMark, 30 wide with a radius of 15, because the mark takes the
 * avatar's place once the row is selected.
 */
const styles = StyleSheet.create({ avatar: { width: 30, height: 30, borderRadius: 15 } });

interface ComposeAudienceGroupItemProps {
  group: GroupModel;
  selected: boolean;
  onPress: () => void;
  /** Its place in the list. */
  index: number;
}

/** A group that a post can be for. */
export const ComposeAudienceGroupItem = observer(function ComposeAudienceGroupItem({
  group,
  selected,
  onPress,
  index,
}: ComposeAudienceGroupItemProps) {
  const count = abbrev(group.membersCount);
  // noBorderTop is false at index 0 and true from index 1 on.
  return (
    <AudienceRow
      noBorderTop={index > 0}
      onPress={onPress}
      picture={<Image source={group.getAvatar().source} style={styles.avatar} />}
      selected={selected}
      subtitle={serviceLocator.i18n.t('groups.listMembersCount', { count })}
      title={group.name ?? ''}
    />
  );
});
