/*
 * Carries a group down to whatever is drawn inside a provider, through a React context that a hook
 * reads. The provider here fills in the group alone.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react';

import type { GroupFeedStore } from '@/channels/groups/useGroupFeedStore';
import type { GroupMembersStore } from '@/channels/groups/useGroupMembersStore';
import type { GroupModel } from '@/models/entities/GroupModel';

export interface GroupContextValue {
  group: GroupModel;
  /** On the group's own screen alone, as the next. */
  feedStore?: GroupFeedStore;
  feedMembersStore?: GroupMembersStore;
}

/** The group in which something is shown; null elsewhere. */
export const GroupContext = createContext<GroupContextValue | null>(null);

export function useGroupContext(): GroupContextValue | null {
  return useContext(GroupContext);
}

export interface GroupContextProviderProps {
  group?: GroupModel;
  children: ReactNode;
}

export function GroupContextProvider({ group, children }: GroupContextProviderProps) {
  // The same group gives the same object, so readers are not drawn again merely because the
  // provider is. Without a group the value is null, which also hides a group from further out.
  const value = useMemo(() => (group ? { group } : null), [group]);
  return <GroupContext.Provider value={value}>{children}</GroupContext.Provider>;
}
