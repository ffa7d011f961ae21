/*
 * Keeps a follow request open by hand to check that the pill ignores presses until it is through.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';
import { observable, runInAction } from 'mobx';

import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import '@/registerServices';
import { TagSelect } from './TagSelect';

test('a tag changes again only when its last change is through', async () => {
  const tag = observable({ value: 'maps', selected: false });
  // Replaced by the promise's own `resolve` once `follow` runs.
  let finish = () => {};
  const follow = () => {
    runInAction(() => (tag.selected = true));
    return new Promise<void>((resolve) => (finish = resolve));
  };
  const unfollow = jest.fn();
  render(<TagSelect onTagAdded={follow} onTagDeleted={unfollow} tags={[tag]} />);

  const press = () => fireEvent.press(screen.getByText('#maps'));
  press();
  expect(screen.getByRole('checkbox')).toBeChecked();
  // Waits out the double-tap pause, so that only the pending request can hold back the next press.
  await act(() => delay(DOUBLE_TAP));
  press();
  expect(unfollow).not.toHaveBeenCalled();

  await act(async () => finish());
  press();
  expect(unfollow).toHaveBeenCalledWith(tag);
});
