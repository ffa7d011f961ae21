/*
 * Heads the member's groups with a section of those they manage, and a button that leads to the
 * screen with all of them. `useGroupMemberships` decides which groups these are and how many; they
 * are drawn as they come, and the section redraws when the observed list changes.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { Divider } from '@/kit/controls/Divider';
import { GroupListItem } from '@/kit/groups/GroupListItem';
import { AnimatedHeight } from '@/kit/status/AnimatedHeight';
import { H3 } from '@/kit/typography/texts';

import { useGroupMemberships } from './useGroupMemberships';

/** The first of the groups that the member manages. */
export const GroupMemberships = observer(function GroupMemberships() {
  const { i18n, navigation } = serviceLocator;
  const { memberships } = useGroupMemberships();
  // Covers a list that is not there yet as well as an empty one, so the heading and the button do
  // not stand over nothing.
  if (!memberships?.length) return null;
  return (
    <AnimatedHeight>
      <H3 accessibilityRole="header" left="L" vertical="M">
        {i18n.t('groups.manage')}
      </H3>
      {memberships.map((group) => (
        <GroupListItem key={group.guid} group={group} />
      ))}
      <Button
        align="center"
        bottom="L"
        mode="outline"
        onPress={() => navigation.navigate('GroupsManage')}
        top="S"
      >
        {i18n.t('seeMore')}
      </Button>
      <Divider />
    </AnimatedHeight>
  );
});
