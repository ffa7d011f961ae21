/*
 * Checks, through a rendered observer, that `useModelEvent` calls the handler of the latest render
 * and falls silent after the unmount.
 */
import { render } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';

import { ActivityModel } from '@/models/entities/ActivityModel';
import { useModelEvent } from './useModelEvent';

test('an event reaches the handler that an observed list was given last', () => {
  const handled: string[] = [];
  const List = observer(function List({ feed }: { feed: string }) {
    useModelEvent(ActivityModel, 'newPost', () => handled.push(feed));
    return null;
  });
  const { rerender, unmount } = render(<List feed="top" />);
  rerender(<List feed="latest" />);
  ActivityModel.events.emit('newPost', new ActivityModel());
  unmount();
  // Emitted after the unmount: a listener left behind would add a second 'latest' to the list.
  ActivityModel.events.emit('newPost', new ActivityModel());
  expect(handled).toEqual(['latest']);
});
