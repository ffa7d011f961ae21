/*
 * Drives the tag sheet as a member would, against a sandbox server, and checks what is posted,
 * which toasts appear and whether the sheet closes. Each test starts with two followed tags that
 * are already in the store. The last one goes through the list for the plan, to see that a saved
 * tag arrives in its separate store.
 */
import '@shopify/flash-list/jestSetup';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';
import { createRef } from 'react';

import { getStores } from '@/models/stores/getStores';
import { collectToasts } from '../../../testing/collectToasts';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { DiscoveryTagsList } from './DiscoveryTagsList';
import { DiscoveryTagsManager, type DiscoveryTagsManagerControls } from './DiscoveryTagsManager';

const TAGS = 'api/v3/discovery/tags';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

beforeEach(async () => {
  const { members } = sandbox.state;
  const { guid } = members.lookUp('ada')!;
  for (const tag of ['sea', 'bread']) members.followedTags.set(guid, tag, true);
  await getStores().discoveryV2Store.loadTags();
  // Empties the array in place, so that the requests made by the setup are not counted among those
  // of a test.
  sandbox.requests.length = 0;
});

function open() {
  const manager = createRef<DiscoveryTagsManagerControls>();
  render(<DiscoveryTagsManager ref={manager} />, { wrapper: InScreen });
  act(() => manager.current?.present());
  return manager;
}

/**
 * Takes the first match, as the same text may be on the screen more than once.
 */
const press = async (text: string) => fireEvent.press((await screen.findAllByText(text))[0]!);
/** Until the server has answered and the sheet has closed, in milliseconds. */
const settle = (time = 800) => act(() => delay(time));
/**
 * The bodies of all posted choices, oldest first, including those that the server refused or whose
 * answer was lost.
 */
const findChoices = () =>
  sandbox.requests
    .filter(({ path, method }) => path === TAGS && method === 'POST')
    .map(({ body }) => body);

/**
 * Goes through the floating input: Add shows it, and submitting the field creates the tag. The
 * field is found by a property that is set on it.
 */
async function type(tag: string): Promise<void> {
  await press('Add');
  const field = screen.UNSAFE_getByProps({ autoCapitalize: 'none' });
  fireEvent.changeText(field, tag);
  fireEvent(field, 'submitEditing');
}

// The first save leaves bread and removes sea. Then bread is taken out and typed in again, and sea
// is typed in after it, so the second save has to select both and deselect none: a tag must not
// remain among the removed ones once it is back.
test('a tag that was removed and is typed in again is kept', async () => {
  const manager = open();
  await press('#sea');
  await press('Save');
  await settle();
  expect(screen.queryByText('Save')).toBeNull();
  act(() => manager.current?.present());
  await press('#bread');
  await type('bread');
  await type('sea');
  await press('Save');
  await settle();
  expect(screen.queryByText('Save')).toBeNull();
  expect(findChoices()).toEqual([
    { selected: ['bread'], deselected: ['sea'] },
    { selected: ['bread', 'sea'], deselected: [] },
  ]);
});

// Only the first post fails. The tags loaded in between still include sea, yet the second save has
// to send the same body as the first.
test('a choice that the server refuses stays, whatever is loaded meanwhile', async () => {
  sandbox.faults.add({ path: TAGS, method: 'POST', status: 500, times: 1 });
  open();
  await press('#sea');
  await press('Save');
  await settle();
  expect(toasts).toEqual(['Error saving setting, please try again']);
  await act(() => getStores().discoveryV2Store.loadTags());
  await press('Save');
  await settle();
  expect(screen.queryByText('Save')).toBeNull();
  expect(findChoices()).toEqual(Array(2).fill({ selected: ['bread'], deselected: ['sea'] }));
});

// The server has taken the choice though its answer never arrives. One post, a closed sheet and no
// toast show that it was neither sent twice nor reported as an error.
test('a choice whose answer is lost counts as saved', async () => {
  sandbox.faults.add({ path: TAGS, method: 'POST', loseAnswer: true, times: 1 });
  open();
  await press('#sea');
  await press('Save');
  await settle(2500);
  expect(screen.queryByText('Save')).toBeNull();
  expect(findChoices()).toHaveLength(1);
  expect(toasts).toEqual([]);
});

// Two characters are one short of the minimum, so a toast appears and no row does.
test('a tag that is too short is not taken', async () => {
  open();
  await type('me');
  expect(toasts).toEqual(['A tag should have at least 3 characters']);
  expect(screen.queryByText('#me')).toBeNull();
});

// The save goes to the regular store, and the tag gets into this one when the list loads its tags
// again afterwards.
test('what is only for members with a plan shows the saved tags too', async () => {
  const store = getStores().velmsZuroV2Store;
  render(<DiscoveryTagsList store={store} type="your" zuro />, { wrapper: InScreen });
  await press('Manage Tags');
  await type('snow');
  await press('Save');
  await waitFor(() => expect(store.tags).toContainEqual({ value: 'snow' }));
});
