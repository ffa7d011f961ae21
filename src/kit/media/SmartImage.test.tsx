/*
 * Plays the native image view by firing its events by hand, and checks what the component then
 * shows and requests. The settings are shared by all tests, and each image's store reads them when
 * it is made.
 */
import { Profiler } from 'react';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';

import SmartImage, { type SmartImageProps } from './SmartImage';

const draw = (props: SmartImageProps = {}) => (
  <SmartImage source={{ uri: 'https://example.com/1.png' }} testID="image" {...props} />
);
const image = () => screen.getByTestId('image');
/**
 * Without a source the comparison with undefined is false, too.
 */
const isRequested = () => (image().props.source as unknown[])?.length > 0;
const saveData = (isOn: boolean) =>
  act(() => serviceLocator.resolve('settings').setDataSaverMode(isOn));

// Has to come before the render: a store decides once, when it is made, whether its image starts
// covered.
beforeEach(() => saveData(true));

test('the data saver keeps an image back until it is asked for, also in a row that is used again', () => {
  render(draw({ recyclingKey: 'one' }));
  expect(isRequested()).toBe(false);
  fireEvent.press(screen.getByRole('button'));
  expect(isRequested()).toBe(true);
  fireEvent(image(), 'loadEnd');
  expect(screen.queryByRole('button')).toBeNull();

  // The address stays the same, so it is the new key alone that makes a new store and takes back
  // the permission to load.
  screen.rerender(draw({ recyclingKey: 'two' }));
  expect(isRequested()).toBe(false);
  screen.getByRole('button');
});

test('an image that is kept back has not failed, though Android says so', () => {
  render(draw({ placeholder: { blurhash: 'LEHV6n' } }));
  // Taken as a failure, this would put the offline icon in place of the image and its button.
  fireEvent(image(), 'error', { nativeEvent: { error: 'Received null model' } });
  fireEvent.press(screen.getByRole('button'));
  expect(isRequested()).toBe(true);
});

test('an image that loads unasked is not drawn anew for each piece of it', () => {
  saveData(false);
  const onRender = jest.fn();
  render(
    <Profiler id="image" onRender={onRender}>
      {draw()}
    </Profiler>,
  );
  const count = onRender.mock.calls.length;
  // Nothing covers this image, so the store leaves `progress` as it is and no observer is told.
  fireEvent(image(), 'progress', { nativeEvent: { loaded: 1, total: 2 } });
  expect(onRender).toHaveBeenCalledTimes(count);
});

test('an image that waits loads once the data saver is off', () => {
  render(draw());
  // The overlay itself stays until the image has loaded; only the button in it goes with the
  // setting.
  saveData(false);
  expect([isRequested(), screen.queryByRole('button')]).toEqual([true, null]);
});

test('a failure shows, is reported, and is forgotten with the image', () => {
  const onError = jest.fn();
  render(draw({ ignoreDataSaver: true, onError }));
  const fail = (error: string) => fireEvent(image(), 'error', { nativeEvent: { error } });
  // A cancelled load is no failure: the next line throws if the image is gone.
  fail('Operation cancelled by user during querying the cache');
  image();
  fail('Not found');
  expect([screen.queryByTestId('image'), onError.mock.calls]).toEqual([null, [['Not found']]]);
  // Another address makes a new store, which starts without an error.
  screen.rerender(draw({ source: { uri: 'https://example.com/2.png' } }));
  image();
});
