import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import '@/registerServices';
import { serviceLocator } from '@/foundation/container/serviceLocator';

import { TranslateView, type TranslateViewHandle } from './TranslateView';

test('a row that has another text by now shows no translation of the one before', async () => {
  const service = serviceLocator.resolve('translation');
  jest.spyOn(service, 'getUserDefaultLanguage').mockResolvedValue('');
  jest.spyOn(service, 'getLanguages').mockResolvedValue([{ language: 'de', name: 'German' }]);

  const ref = createRef<TranslateViewHandle>();
  render(<TranslateView ref={ref} entity={{ guid: '1' }} />);
  const shown = ref.current!.show();
  screen.rerender(<TranslateView ref={ref} entity={{ guid: '2' }} />);
  await act(async () => void (await shown));
  expect(screen.queryByText(/Change Language/)).toBeNull();

  await act(async () => void (await ref.current!.show()));
  expect(screen.getByText(/Change Language/)).toBeVisible();
});
