/*
 * Checks which option rows a post gets and what their labels say, and then how the history of tags
 * is kept. A table case changes a fresh store, the rows become a map from title to label, and the
 * titles that the case names are compared. The history test changes the signed-in member halfway,
 * to see that the lists stay apart.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { GroupModel } from '@/models/entities/GroupModel';
import { signIn } from '../../../testing/signIn';
import { sandboxFor } from '../../../testing/sandboxFor';
import { type ComposeStore, createComposeStore } from '../store/createComposeStore';
import { getPosterRows } from './getPosterRows';
import { tagsHistory } from './tagsHistory';

sandboxFor('ada');

/**
 * In seconds, as the entity's time_created is; the store's setTimeCreated takes milliseconds.
 */
const DAY = 86_400;
const now = () => Math.floor(Date.now() / 1000);

/**
 * The flag and the entity come first, since hydrateFromEntity gets no arguments and has just the
 * store to read. The access_id of '0' is what makes a case read 'Private'.
 */
const edit = (fields: object) => (store: ComposeStore) => {
  store.isEdit = true;
  store.entity = ActivityModel.create({ guid: '1', access_id: '0', ...fields });
  store.hydrateFromEntity();
};

test.each<[string, (store: ComposeStore) => void, Record<string, string | undefined>]>([
  ['a new post', () => {}, { Tag: '', 'Schedule Post': 'Now', Visibility: 'Public' }],
  [
    'one with five tags and a reason to hide it',
    (store) => {
      // One more than fits, so 'e' is missing from the expected label.
      ['a', 'b', 'c', 'd', 'e'].forEach((tag) => store.addTag(tag));
      store.toggleNsfw(2);
    },
    { Tag: '#a, #b, #c, #d', NSFW: 'Not Safe' },
  ],
  ['a moment', (store) => (store.portraitMode = true), { 'Schedule Post': undefined }],
  [
    'one for a group',
    (store) => store.setGroup(GroupModel.create({ guid: '5' })),
    { Visibility: undefined },
  ],
  [
    'one of a group that is changed',
    edit({ time_created: now() - DAY, containerObj: { guid: '5' } }),
    { 'Schedule Post': undefined, Visibility: undefined },
  ],
  [
    'one that waits for its time',
    edit({ time_created: now() + 30 * DAY }),
    { 'Schedule Post': expect.stringMatching(/^\d\d\/\d\d\/\d{4}$/), Visibility: 'Private' },
  ],
  [
    'one that no longer waits',
    (store) => {
      // The row depends on the entity, which still waits, while its label depends on the store's
      // time, which is now.
      edit({ time_created: now() + DAY })(store);
      store.setTimeCreated(Date.now());
    },
    { 'Schedule Post': 'Now' },
  ],
])('the options of %s say what holds', (_what, write, labels) => {
  const store = createComposeStore();
  write(store);
  const rows = Object.fromEntries(getPosterRows(store).map(({ title, label }) => [title, label]));
  expect(rows).toMatchObject({ License: 'All rights reserved' });
  // A row that is not in the list reads as undefined, which is how a case asks for its absence.
  for (const [title, label] of Object.entries(labels)) expect(rows[title]).toEqual(label);
});

test('a network without explicit posts does not ask about them', () => {
  const find = () => getPosterRows(createComposeStore()).some(({ title }) => title === 'NSFW');
  expect(find()).toBe(true);
  // Holds for a single read of the settings, so nothing may read them before getPosterRows does.
  jest
    .spyOn(serviceLocator.config, 'settings', 'get')
    .mockReturnValueOnce({ nsfw_enabled: false } as never);
  expect(find()).toBe(false);
});

test('the twelve latest tags of each member are kept', async () => {
  // The thirteenth tag pushes out '1'. Adding '5' again moves it to the front, and the length
  // stays at twelve.
  for (let tag = 1; tag <= 13; tag++) tagsHistory.add(String(tag));
  tagsHistory.add('5');
  expect(tagsHistory.get().join()).toBe('5,13,12,11,10,9,8,7,6,4,3,2');
  await signIn('linus');
  expect(tagsHistory.get()).toEqual([]);
  await signIn('ada');
  expect(tagsHistory.get()).toHaveLength(12);
});
