import { fireEvent, render, screen } from '@testing-library/react-native';

import '@/registerServices';
import { ActivityModel } from '@/models/entities/ActivityModel';

import { ExplicitText } from './ExplicitText';

const createPost = (guid: string) =>
  ActivityModel.create({ guid, message: `Post ${guid}${' and so on'.repeat(200)} at last.` });

test('a long text opens and closes, and stays as it is while its row shows another post', () => {
  const opened = createPost('1');
  render(<ExplicitText entity={opened} />);
  expect(screen.queryByText(/at last/)).toBeNull();
  fireEvent.press(screen.getByText('Show More'));
  expect(screen.getByText(/^Post 1.*at last/)).toBeVisible();

  screen.rerender(<ExplicitText entity={createPost('2')} />);
  expect(screen.getByText(/^Post 2.*\.\.\.$/)).toBeVisible();
  fireEvent.press(screen.getByText('Show More'));
  fireEvent.press(screen.getByText('Show less'));
  expect(screen.queryByText(/at last/)).toBeNull();

  screen.rerender(<ExplicitText entity={opened} />);
  expect(screen.getByText(/^Post 1.*at last/)).toBeVisible();
});
