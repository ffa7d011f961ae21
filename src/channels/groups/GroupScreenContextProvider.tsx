/*
 * Makes the feed store and the members store of one group and hands both down with the group, so
 * that everything below works on the same instances.
 */
import { type ReactNode, useMemo } from 'react';

import type { GroupModel } from '@/models/entities/GroupModel';
import { GroupContext } from '@/posts/contexts/GroupContext';

import { useGroupFeedStore } from './useGroupFeedStore';
import { useGroupMembersStore } from './useGroupMembersStore';

interface GroupScreenContextProviderProps {
  group: GroupModel;
  children: ReactNode;
}

/** Gives the tabs of a group's screen the posts and the members that they share. */
export function GroupScreenContextProvider({ group, children }: GroupScreenContextProviderProps) {
  const feedStore = useGroupFeedStore(group);
  const feedMembersStore = useGroupMembersStore(group);
  // Readers of the context redraw when the value is another object, so it is made anew only when
  // one of its three parts changes.
  const value = useMemo(
    () => ({ group, feedStore, feedMembersStore }),
    [group, feedStore, feedMembersStore],
  );
  return <GroupContext.Provider value={value}>{children}</GroupContext.Provider>;
}
