/**
 * Serves a fixed navigation menu. Each entry starts from the shared defaults in this object and
 * overrides what differs, so the spread has to come first in an entry.
 */
const item = { type: 'CORE', action: null, url: null, visible: true, visibleMobile: true };

/** The sections of the network's web site and apps, as its administrators have arranged them. */
const navigationItems = [
  { ...item, id: 'newsfeed', name: 'Newsfeed', iconId: 'home', path: '/newsfeed' },
  { ...item, id: 'explore', name: 'Explore', iconId: 'tag', path: '/discovery' },
  {
    ...item,
    id: 'boost',
    name: 'Boost',
    iconId: 'trending_up',
    path: '/boost/boost-console',
    visibleMobile: false,
  },
  { ...item, id: 'groups', name: 'Groups', iconId: 'group', path: '/groups' },
  { ...item, id: 'chat', name: 'Chat', iconId: 'chat_bubble', path: '/chat/rooms' },
  {
    ...item,
    id: 'help',
    name: 'Help',
    type: 'CUSTOM_LINK',
    iconId: 'lightbulb',
    url: 'https://example.com/help',
    path: null,
  },
  {
    ...item,
    id: 'memberships',
    name: 'Memberships',
    iconId: 'verified',
    path: '/memberships',
    visibleMobile: false,
  },
  { ...item, id: 'channel', name: '', iconId: '', path: null },
];

export const frameResolvers = {
  Query: {
    // The order is the index in the list, newsfeed 0 and channel 7, so moving an entry is enough
    // to renumber the menu. The copies leave the list itself unchanged.
    customNavigationItems: () => navigationItems.map((each, order) => ({ ...each, order })),
  },
};
