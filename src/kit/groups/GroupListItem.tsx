import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { decodeText } from '@/foundation/text/decodeText';
import type { EntityRecord } from '@/models/entities/records';
import { GroupModel } from '@/models/entities/GroupModel';

import { useSingleTap } from '../buttons/useSingleTap';
import { BoostedLabel } from '../channels/BoostedLabel';
import { abbrev } from '../controls/abbrev';
import { capitalize } from '../controls/capitalize';
import { MenuItem } from '../menus/MenuItem';
import { B2 } from '../typography/texts';
import { SubscribeButton } from './SubscribeButton';

export interface GroupListItemProps {
  group: GroupModel | EntityRecord;
  /** Called when the membership button has changed what the viewer is to the group. */
  onPress?: () => void;
  /** A tap on the row opens nothing. */
  noNavigate?: boolean;
}

/** The row of a group in a list of groups. */
export const GroupListItem = observer(function GroupListItem({
  group: record,
  onPress,
  noNavigate,
}: GroupListItemProps) {
  const { i18n, navigation } = serviceLocator;
  const group = useMemo(() => GroupModel.checkOrCreate(record), [record]);
  const { brief_description: description } = group;
  const open = useSingleTap(
    () => navigation.push('GroupView', { group, scrollToBottom: true }),
    group,
  );
  return (
    <MenuItem
      // A button must not hold another, and in what is read as one thing a phone finds none.
      accessibilityRole="none"
      accessible={false}
      alignTop
      avatar={group.getAvatar().source}
      borderless
      icon={<SubscribeButton group={group} onPress={onPress} />}
      isRightIconButton
      onPress={noNavigate ? undefined : open}
      title={group.name ?? ''}
    >
      <B2 color="secondary">
        {`${abbrev(group.membersCount)} ${i18n.t('members').toLowerCase()}`}
      </B2>
      {description !== '' && (
        <B2 color="secondary" numberOfLines={2}>
          {decodeText(capitalize(description))}
        </B2>
      )}
      {!!group.boosted && <BoostedLabel>{i18n.t('boosts.boostedGroup')}</BoostedLabel>}
    </MenuItem>
  );
});
