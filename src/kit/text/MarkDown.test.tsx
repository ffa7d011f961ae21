/*
 * Renders one sample text through `MarkDown` and checks the words on the screen, then which
 * addresses its links hand over. A mock stands in for the `openURL` service, so a press on a link
 * only records its address.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';

import { MarkDown } from './MarkDown';

const open = jest.fn();
serviceLocator.register('openURL', () => ({ open }) as never);
// The link test compares the whole list of calls, so none may be left from an earlier case.
beforeEach(() => open.mockClear());

const TEXT = `
# Rules &amp; rights

Be **kind** to [everyone *here*](https://velms.example/all), see [groups](/groups).

3. Third
4. Fourth
   - deeper

| a | b |
|---|---|
| 1 | 2 |

<div>
  Written &amp; signed by <b>the
  editors</b><br>in Riga
</div>

<script>alert(1)</script>
`;

test('every kind of block is drawn, and no markup', () => {
  render(<MarkDown>{TEXT}</MarkDown>);
  expect(screen.getByRole('header')).toHaveTextContent('Rules & rights');
  for (const text of ['3.', 'Fourth', '•', 'deeper', 'a', '2']) screen.getByText(text);
  screen.getByText('Be kind to everyone here, see groups.');
  screen.getByText('Written & signed by the editors\nin Riga');
  expect(screen.queryByText(/script|alert|\*\*/)).toBeNull();
});

test.each([
  [{}, ['https://velms.example/all', 'velmsapp://groups']],
  [{ siteLinks: false }, ['https://velms.example/all']],
  [{ disableLinks: true }, []],
])('with %j these links open', (props, links) => {
  render(<MarkDown {...props}>{TEXT}</MarkDown>);
  // `queryAll` rather than `getAll`, which would throw where `disableLinks` leaves no link at all.
  screen.queryAllByRole('link').forEach((link) => fireEvent.press(link));
  expect(open.mock.calls.flat()).toEqual(links);
});
