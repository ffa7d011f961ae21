/*
 * Renders the bar with a portrait store filled by hand and checks who appears in it, where presses
 * lead and when it redraws. Nothing is loaded: show puts the items straight into the store. The
 * block list is the app's shared one, so what a test adds to it has to be taken out again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Avatar } from '@/kit/avatar/Avatar';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { UserModel } from '@/models/entities/UserModel';
import type { AppStores } from '@/models/stores/StoreMap';
import { storesContext } from '@/models/stores/storesContext';

import { screens } from '../../../testing/signIn';
import { createPortraitStore } from './createPortraitStore';
import { PortraitBar } from './PortraitBar';
import { PortraitBarBoostItem, PortraitBarItem } from './PortraitBarItem';

/**
 * One string is both guid and username, so a test can block a channel and look for it by the same
 * name.
 */
const channel = (username: string) => UserModel.create({ guid: username, username });

function show(items: PortraitBarItem[]) {
  // With deep: false only the store's own properties are observable, and the items array stays the
  // one passed in.
  const portrait = observable({ ...createPortraitStore(), items }, {}, { deep: false });
  const { Provider } = storesContext;
  render(
    <Provider value={{ portrait } as unknown as AppStores}>
      <PortraitBar />
    </Provider>,
  );
  return portrait;
}

test('the bar shows who has moments, and a press opens them', () => {
  // Names of 10 and 13 characters: the first is shown whole, the second is cut to 7 and three
  // dots, while its label keeps the full name.
  const items = ['tencharact', 'elevencharact'].map(
    (name) => new PortraitBarItem(channel(name), []),
  );
  show([...items, new PortraitBarBoostItem(channel('payer'), [])]);
  expect(screen.getByText('tencharact')).toBeTruthy();
  expect(screen.queryByText('payer')).toBeNull();

  fireEvent.press(screen.getByLabelText('elevencharact'));
  expect(screens.push).toHaveBeenLastCalledWith('PortraitViewerScreen', { guid: 'elevencharact' });
  expect(screen.getByText('elevenc...')).toBeTruthy();

  fireEvent.press(screen.getByLabelText('New Moment'));
  expect(screens.push).toHaveBeenLastCalledWith('Capture', { portrait: true });
});

test('whom the member blocks is gone from the bar at once', () => {
  show([new PortraitBarItem(channel('mateo'), []), new PortraitBarItem(channel('ines'), [])]);
  act(() => serviceLocator.resolve('blockList').add('mateo'));
  expect(screen.queryByText('mateo')).toBeNull();
  expect(screen.getByText('ines')).toBeTruthy();
  // The store still holds mateo, so he returns without a load. The next test needs him unblocked
  // too.
  act(() => serviceLocator.resolve('blockList').remove('mateo'));
  expect(screen.getByText('mateo')).toBeTruthy();
});

test('the ring goes as soon as the last moment was seen', () => {
  const post = ActivityModel.create({ guid: '1' });
  show([new PortraitBarItem(channel('mateo'), [post])]);
  const getRing = () => screen.UNSAFE_getByType(Avatar).props.border;
  expect(getRing()).toBe('active');
  // The post was the only unseen one, so the item's unseen turns false and the row redraws by
  // itself.
  act(() => {
    post.seen = true;
  });
  expect(getRing()).toBe('transparent');
});
