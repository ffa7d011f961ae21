import { createContext, type ReactNode, useContext, useMemo } from 'react';

import type { GroupModel } from '@/models/entities/GroupModel';

export interface GroupContextValue {
  group: GroupModel;
}

/** The group on whose screen something is shown; null elsewhere. */
export const GroupContext = createContext<GroupContextValue | null>(null);

export function useGroupContext(): GroupContextValue | null {
  return useContext(GroupContext);
}

export interface GroupContextProviderProps {
  group?: GroupModel;
  children: ReactNode;
}

export function GroupContextProvider({ group, children }: GroupContextProviderProps) {
  const value = useMemo(() => (group ? { group } : null), [group]);
  return <GroupContext.Provider value={value}>{children}</GroupContext.Provider>;
}
