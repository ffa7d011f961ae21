/*
 * Renders the suggestions beside a text field inside a sandboxed app and checks what the server is
 * asked, what is shown and what a pick does to the text. The first test keeps the text in a small
 * form that feeds both field and panel; the second hands the text over directly. Waiting is part
 * of both, because the query, the visibility report and the request each run on a delay of their
 * own.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { ThemedTextInput } from '@/kit/inputs/ThemedTextInput';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { AutoComplete } from './AutoComplete';

const sandbox = sandboxFor('ada');

test('asks once for what is typed in one go, and finishes the word', async () => {
  const onVisible = jest.fn();
  const Form = () => {
    const [text, setText] = useState('');
    return (
      <>
        <ThemedTextInput onChangeText={setText} testID="field" value={text} />
        <AutoComplete maxLength={13} onTextChange={setText} onVisible={onVisible} text={text} />
      </>
    );
  };
  render(<Form />, { wrapper: InScreen });
  const field = screen.getByTestId('field');
  fireEvent.changeText(field, 'Hello @l');
  fireEvent.changeText(field, 'Hello @li');
  fireEvent.changeText(field, 'Hello @lin');
  fireEvent.press(await screen.findByText('@linus'));
  expect(field.props.value).toBe('Hello @linus ');
  fireEvent.changeText(field, 'Hello, @lin');
  fireEvent.press(await screen.findByText('@linus'));
  expect(field.props.value).toBe('Hello, @lin');
  fireEvent.changeText(field, '');

  // The first pick ends the word, but the next text arrives within the panel's 100 ms delay and
  // cancels the report, so there is no extra false in between.
  await waitFor(() => expect(onVisible.mock.calls).toEqual([[false], [true], [false]]));
  expect(screen.queryByText('@linus')).toBeNull();
  const asked = sandbox.requests.filter(({ path }) => path.includes('suggest/user'));
  expect(asked.map(({ query }) => query)).toEqual([expect.objectContaining({ q: 'lin' })]);
});

test('says that nothing was found only when the server has said so', async () => {
  const nothing = 'No matching channels found';
  const show = (text: string) => <AutoComplete onTextChange={() => {}} text={text} />;
  const { rerender } = render(show('@xyz'), { wrapper: InScreen });
  await screen.findByText(nothing);
  sandbox.faults.add({ path: 'api/v2/search/suggest/user', status: 500 });
  rerender(show('@gra'));
  await waitFor(() => expect(screen.queryByText(nothing)).toBeNull());
});
