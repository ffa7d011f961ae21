import type { IconName } from '@/kit/icons/ICON_MAP';

/** What the list can be narrowed to, in the order of the bar. */
export const FILTERS = [
  { id: 'all', icon: 'list' },
  { id: 'tags', icon: 'tags' },
  { id: 'comments', icon: 'chat-solid' },
  { id: 'subscriptions', icon: 'subscriptions' },
  { id: 'votes', icon: 'thumb-up' },
  { id: 'revelms', icon: 'revelm' },
] as const satisfies readonly { id: string; icon: IconName }[];

export type FilterId = (typeof FILTERS)[number]['id'];

/** As the server and the store name it. */
export type NotificationsFilter = Exclude<FilterId, 'all'> | '';

export const toFilter = (id: FilterId): NotificationsFilter => (id === 'all' ? '' : id);
