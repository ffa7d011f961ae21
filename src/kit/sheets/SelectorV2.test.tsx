/*
 * Tests the selector through its ref, from `show` to the choice, on fake timers that stand in for
 * the sheet's animation. Most cases start with `open`, which mounts the selector beside an
 * `AppShield`, so the shield against a second tap can be found. The last case uses
 * `BottomSheetModal` directly, on a navigation stack.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { FlatList } from 'react-native';

import '@/registerServices';

import { InScreen } from '../../../testing/InScreen';
import { renderOnStack } from '../../../testing/renderOnStack';
import { AppShield } from '../buttons/AppShield';
import { BottomSheetModal } from './BottomSheetModal';
import { type SelectorControls, SelectorV2 } from './SelectorV2';

interface Item {
  name: string;
  onPress?: () => void;
}

/**
 * Names count from 1, and serve as keys too: `makeItems(3)` gives "Item 1" to "Item 3".
 */
const makeItems = (count: number): Item[] =>
  Array.from({ length: count }, (_, index) => ({ name: `Item ${index + 1}` }));

/**
 * Needs fake timers to be on already. Returns the mock that receives the choice.
 */
function open(data: Item[], selectedKey?: string) {
  const selector = createRef<SelectorControls>();
  const onItemSelect = jest.fn();
  render(
    <>
      <SelectorV2
        ref={selector}
        data={data}
        keyExtractor={({ name }) => name}
        onItemSelect={onItemSelect}
        valueExtractor={({ name }) => name}
      />
      <AppShield />
    </>,
    { wrapper: InScreen },
  );
  act(() => selector.current!.show(selectedKey));
  act(() => jest.advanceTimersByTime(300));
  return onItemSelect;
}

// Set before each test, since `open` moves the clock itself.
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  ['the row itself', 5, 'Item 3', 'Item 3'],
  ['the row before it in a long list, whose edge is faded', 8, 'Item 3', 'Item 2'],
  ['nothing for an unknown key', 8, 'Item 9', undefined],
])('scrolls to %s', (_, count, selectedKey, topRow) => {
  // Records the calls without scrolling, as a test has no measured rows.
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToIndex').mockImplementation();
  open(makeItems(count), selectedKey);
  act(() => jest.advanceTimersByTime(500));
  // The list's own data can hold empty rows besides the items, so an index is turned into a name
  // here and not through `makeItems`.
  const rows: (Item | null)[] = screen.UNSAFE_getByType(FlatList).props.data;
  // Compares the whole list of calls: for "Item 3" of 8 it must be one scroll, to "Item 2", and
  // for the unknown "Item 9" none.
  expect(scroll.mock.calls.map(([{ index }]) => rows[index]?.name)).toEqual(topRow ? [topRow] : []);
});

test('hands on the choice and closes', () => {
  const data = makeItems(3);
  const onItemSelect = open(data, 'Item 1');
  fireEvent.press(screen.getByText('Item 2'));
  // The clock has not moved since the tap, so the row must be out of reach at once and not after
  // the fall.
  expect(screen.queryByText('Item 2')).toBeNull();
  // The second of two quick taps is not for what lay below.
  screen.getByTestId('doubleTapShield');
  // One call with the item itself, not its key.
  expect(onItemSelect.mock.calls).toEqual([[data[1]]]);
});

test('what lies below can be touched as soon as the sheet has fallen', () => {
  open(makeItems(3));
  act(() => jest.advanceTimersByTime(500));
  // An open sheet hides its backdrop from screen readers, and one that falls its rows.
  const hidden = { includeHiddenElements: true };
  fireEvent.press(screen.getByTestId('backdrop', hidden));
  // Time enough for the sheet to fall and be unmounted.
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('Item 2', hidden)).toBeNull();
  // A shield still up now would swallow a touch meant for the screen.
  expect(screen.queryByTestId('doubleTapShield')).toBeNull();
});

test('an item with an action of its own is not chosen', () => {
  const onPress = jest.fn();
  const onItemSelect = open([...makeItems(2), { name: 'More', onPress }]);
  fireEvent.press(screen.getByText('More'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(onItemSelect).not.toHaveBeenCalled();
  // The sheet stays open too: closing is left to the item's own action.
  expect(screen.getByText('More')).toBeVisible();
});

test('a screen that is covered, as by a notification, takes its sheet along and brings it back', () => {
  const onDismiss = jest.fn();
  const { navigation } = renderOnStack(() => (
    <BottomSheetModal autoShow onDismiss={onDismiss} title="Months" />
  ));
  const pass = () => act(() => jest.advanceTimersByTime(1000));
  const isThere = () => screen.queryByText('Months', { includeHiddenElements: true }) !== null;
  pass();
  expect(isThere()).toBe(true);
  // Covers the screen without unmounting it, so the sheet has to react to the lost focus.
  act(() => navigation.dispatch(StackActions.push('First')));
  pass();
  expect(isThere()).toBe(false);
  act(() => navigation.goBack());
  pass();
  expect(isThere()).toBe(true);
  // Being covered is no dismissal for the caller: `BottomSheetModal` marks the sheet as away and
  // holds the callback back.
  expect(onDismiss).not.toHaveBeenCalled();
});
