import { sortBy } from 'es-toolkit/array/sortBy';

import { IS_TENANT, TENANT_IS_NON_PROFIT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { GetNavigationItemsQuery } from '@/network/graphql/generated';
import { gqlFetcher } from '@/network/graphql/gqlFetcher';
import { defaultTabs, defaultTenantNavigation } from './defaultNavigation';
import { findSection } from './sections';

/** A section of the app, or a link of a tenant's own, as the network arranges them on its server. */
export type NavigationItem = GetNavigationItemsQuery['customNavigationItems'][number];

const STORAGE_KEY = 'customNavigation';
/** A custom link that begins like this is a tab. */
export const TAB_LINK = 'tab#';
/** These have no screen here. */
const DROPPED_IDS = TENANT_IS_NON_PROFIT ? ['admin'] : ['memberships', 'admin'];

let held: NavigationItem[] | undefined;

/**
 * The arrangement of a tenant's network; nothing on our own, which has none. It stays the same for the
 * whole run, so that no section moves under the member's finger.
 */
export function getCustomNavigation(): NavigationItem[] | undefined {
  if (IS_TENANT) held ??= readStored() ?? filterNavigationItems(defaultTenantNavigation);
  return held;
}

export const useCustomNavigation = getCustomNavigation;

/** The sections that can be tabs, and the links that want to be. */
export function useCustomNavigationTabs(): NavigationItem[] {
  return (getCustomNavigation()?.filter(isTab) ?? defaultTabs).map(withIconName);
}

/** What the menu lists beside the entries of its own; nothing on our own network. */
export function useCustomNavigationMenu(): NavigationItem[] | undefined {
  const items = getCustomNavigation()?.filter((item) => item.visibleMobile && !isTab(item));
  return items && sortBy(items, ['order']).map(withIconName);
}

export async function fetchCustomNavigation(): Promise<NavigationItem[]> {
  // The texts of all queries are long, and the first screen can do without this one.
  const { GetNavigationItemsDocument } = await import('@/network/graphql/generated');
  const fetchItems = gqlFetcher<GetNavigationItemsQuery, never>(GetNavigationItemsDocument);
  return filterNavigationItems((await fetchItems()).customNavigationItems);
}

/** Keeps the present arrangement for the next start. */
export async function updateCustomNavigation(): Promise<void> {
  try {
    serviceLocator.storages.app.setObject(STORAGE_KEY, await fetchCustomNavigation());
  } catch (failure) {
    serviceLocator.log.error('Failed to fetch custom navigation', failure);
  }
}

export function filterNavigationItems(items: NavigationItem[]): NavigationItem[] {
  return items.filter(({ id }) => !DROPPED_IDS.includes(id));
}

/** The server writes "chat_bubble" where the icon font has "chat-bubble". */
export function withIconName(item: NavigationItem): NavigationItem {
  return { ...item, iconId: item.iconId.replaceAll('_', '-') };
}

export function isTabLink({ type, url }: NavigationItem): boolean {
  return type === 'CUSTOM_LINK' && Boolean(url?.startsWith(TAB_LINK));
}

function isTab(item: NavigationItem): boolean {
  return Boolean(findSection(item.id)?.tab) || isTabLink(item);
}

function readStored(): NavigationItem[] | undefined {
  try {
    return serviceLocator.storages.app.getObject<NavigationItem[]>(STORAGE_KEY);
  } catch {
    // It was damaged, and is on its way again.
    return undefined;
  }
}
