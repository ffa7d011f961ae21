/*
 * Renders the translation view by itself, with the two language lookups of the translation service
 * replaced by spies, and drives it through the handle that its ref receives. One case changes the
 * post while a request is pending, the other lets both lookups come back with nothing. The end of
 * show() is awaited inside act, so that what it sets is rendered before the checks.
 */
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import '@/registerServices';
import { serviceLocator } from '@/foundation/container/serviceLocator';

import { collectToasts } from '../../../testing/collectToasts';
import { TranslateView, type TranslateViewHandle } from './TranslateView';

const toasts = collectToasts();
afterEach(() => jest.restoreAllMocks());

test('a row that has another text by now shows no translation of the one before', async () => {
  const service = serviceLocator.resolve('translation');
  jest.spyOn(service, 'getUserDefaultLanguage').mockResolvedValue('');
  jest.spyOn(service, 'getLanguages').mockResolvedValue([{ language: 'de', name: 'German' }]);

  const ref = createRef<TranslateViewHandle>();
  render(<TranslateView ref={ref} entity={{ guid: '1' }} />);
  let shown: Promise<unknown> | undefined;
  act(() => void (shown = ref.current!.show()));
  expect(screen.toJSON()).not.toBeNull();
  // The first show() still waits for the languages here. The row keeps its state with guid 1,
  // which no longer matches, so the store drops out of the view although the request runs on to
  // its end.
  screen.rerender(<TranslateView ref={ref} entity={{ guid: '2' }} />);
  await act(async () => void (await shown));
  expect(screen.queryByText(/Change Language/)).toBeNull();

  await act(async () => void (await ref.current!.show()));
  expect(screen.getByText(/Change Language/)).toBeVisible();
});

test('whoever can neither read a translation nor choose a language learns that it failed', async () => {
  const service = serviceLocator.resolve('translation');
  jest.spyOn(service, 'getUserDefaultLanguage').mockResolvedValue(undefined);
  jest.spyOn(service, 'getLanguages').mockResolvedValue(undefined);
  const ref = createRef<TranslateViewHandle>();
  render(<TranslateView ref={ref} entity={{ guid: '1' }} />);
  await act(async () => void (await ref.current!.show()));
  expect(toasts).toEqual([expect.stringMatching('error on translation')]);
});
