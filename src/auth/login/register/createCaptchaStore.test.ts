/*
 * Follows one store through a reload and an answer: the old picture stays during the first and
 * goes at once with the second.
 */
import { waitFor } from '@testing-library/react-native';

import '../../../../testing/signIn';
import { openSandbox } from '../../../../testing/openSandbox';
import { createCaptchaStore } from './createCaptchaStore';

const sandbox = openSandbox();

test('a picture stays while the next one loads, unless it was answered', async () => {
  const answers: string[] = [];
  const store = createCaptchaStore((answer) => answers.push(answer));
  store.show();
  await waitFor(() => expect(store.picture).not.toBe(''));

  // Holds the next reply back, so that the line after load() sees the state in between.
  sandbox.faults.add({ path: 'api/v2/captcha', delay: 100 });
  const first = store.jwtToken;
  void store.load();
  expect(store.picture).not.toBe('');
  await waitFor(() => expect(store.jwtToken).not.toBe(first));

  // Kept before show() loads another token, as the answer must carry the one that belongs to its
  // picture.
  const second = store.jwtToken;
  store.setText('velmz');
  store.send();
  store.show();
  expect(store.picture).toBe('');
  await waitFor(() => expect(store.picture).not.toBe(''));
  expect(answers).toEqual([JSON.stringify({ jwtToken: second, clientText: 'velmz' })]);
});
