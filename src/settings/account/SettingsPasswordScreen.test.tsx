/*
 * Fills in the password form on a real stack against a sandbox server. The cases cover input and
 * answers that must leave the old password in place, a change whose answer is lost, and the list
 * of rules that shows while the new password is chosen.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';

import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import { SAMPLE_PASSWORD } from '../../../sandbox/data/members';
import type { FaultRule } from '../../../sandbox/faults';
import { collectToasts } from '../../../testing/collectToasts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import SettingsPasswordScreen from './SettingsPasswordScreen';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();
const NEW_PASSWORD = 'Changed1!';
const CHANGE: FaultRule = { path: 'api/v1/settings', method: 'POST' };

const ada = () => sandbox.state.members.lookUp('ada')!;

// All tests share one sandbox, so faults, recorded requests and the password are put back; the
// test of a successful change would otherwise leave the next one with a different password.
beforeEach(() => {
  sandbox.faults.clear();
  sandbox.requests.length = 0;
  ada().password = SAMPLE_PASSWORD;
});

/**
 * In the order in which submit takes its passwords; the last one is also the field that sends the
 * form.
 */
const FIELDS = ['currentPasswordInput', 'newPasswordInput', 'confirmationPasswordPasswordInput'];

/** Fills in the three fields and sends them with the key of the last one. */
function submit(...passwords: string[]) {
  FIELDS.forEach((field, index) =>
    fireEvent.changeText(screen.getByTestId(field), passwords[index] ?? ''),
  );
  fireEvent(screen.getByTestId(FIELDS[2]!), 'submitEditing');
}

// A row holds its name, the three passwords, a fault of the server, the texts to be shown, and the
// last path segments of the settings requests. A wrong password is noticed after "validate", so
// "settings" must not follow; a refused change has both.
test.each<[string, string[], FaultRule | null, string[], string[]]>([
  ['nothing', ['', '', ''], null, ['Required', 'Required', 'Required'], []],
  ['a wrong password', ['wrong', 'weak', 'other'], null, ['Incorrect password'], ['validate']],
  ['a weak new one', [SAMPLE_PASSWORD, 'weak', 'other'], null, ['Insecure password'], ['validate']],
  [
    'two different ones',
    [SAMPLE_PASSWORD, NEW_PASSWORD, 'other'],
    null,
    ['Passwords should match'],
    ['validate'],
  ],
  [
    'no connection',
    [SAMPLE_PASSWORD, NEW_PASSWORD, NEW_PASSWORD],
    { path: 'api/v2/settings/password/validate', drop: true },
    ["Can't reach the server"],
    [],
  ],
  [
    'a refusal',
    [SAMPLE_PASSWORD, NEW_PASSWORD, NEW_PASSWORD],
    { ...CHANGE, status: 403, body: { status: 'error', message: 'Not today' } },
    ['Not today'],
    ['validate', 'settings'],
  ],
])('%s leaves the old password, and says why', async (_, passwords, fault, errors, requests) => {
  if (fault) sandbox.faults.add(fault);
  renderOnStack(SettingsPasswordScreen);
  submit(...passwords);
  // Joins the messages on the screen with the toasts, so an error told in both places would make
  // the list too long. For empty fields it finds "Required" three times.
  const findTexts = () => [
    ...screen.queryAllByText(errors[0]!).map(({ children }) => children[0]),
    ...toasts,
  ];
  await waitFor(() => expect(findTexts()).toEqual(errors));
  expect(screen.getByTestId(FIELDS[1]!).props.value).toBe(passwords[1]);
  expect(ada().password).toBe(SAMPLE_PASSWORD);
  const sent = sandbox.requests.filter(({ path }) => path.includes('settings'));
  // With a dropped connection the recorded requests are not compared.
  if (!fault?.drop) expect(sent.map(({ path }) => path.split('/').at(-1))).toEqual(requests);
});

test('a new password is sent once, also when the answer is lost', async () => {
  sandbox.faults.add({ ...CHANGE, loseAnswer: true });
  const { getScreen } = renderOnStack(SettingsPasswordScreen);
  submit(SAMPLE_PASSWORD, NEW_PASSWORD, NEW_PASSWORD);
  // The handler is taken while the field is sure to be there, and called again after the
  // double-tap time. The tap guard no longer holds it back then, yet only one change may be sent.
  const { onSubmitEditing } = screen.getByTestId(FIELDS[2]!).props;
  await act(() => delay(DOUBLE_TAP));
  await act(async () => onSubmitEditing());
  await waitFor(() => expect(toasts).toEqual(['Password changed successfully.']));
  // A success leads back to the first screen of the stack.
  expect(getScreen()).toBe('First');
  expect(ada().password).toBe(NEW_PASSWORD);
  const changes = sandbox.requests.filter(({ path }) => path === 'api/v1/settings');
  expect(changes.map(({ body }) => body)).toEqual([
    { password: SAMPLE_PASSWORD, new_password: NEW_PASSWORD },
  ]);
});

test('the rules take the place of the old password while the new one is chosen', () => {
  renderOnStack(SettingsPasswordScreen);
  const field = screen.getByTestId('newPasswordInput');
  fireEvent(field, 'focus');
  expect(screen.queryByTestId('currentPasswordInput')).toBeNull();
  fireEvent.changeText(field, 'abc1');
  // "abc1" has to meet exactly two of the rules.
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(2);
  fireEvent(field, 'blur');
  screen.getByTestId('currentPasswordInput');
});
