/*
 * Renders the questionnaire inside a query provider and works it as a member would, against a
 * sandbox server that already holds one answer. One test drags a slider and saves twice, first
 * into a failure; the other begins with a reply that has no questions. What counts is the body of
 * the last request and whether onSubmit was called.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import type { PanGesture } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { QueryProvider } from '@/network/queries/QueryProvider';

import { sandboxFor } from '../../../../testing/sandboxFor';
import { SocialCompassQuestions } from './SocialCompassQuestions';

jest.mock('@/foundation/toasts/showNotification');
// The questionnaire is rendered outside a bottom sheet here, so the sheet's scroll view is
// replaced by its bare children.
jest.mock('@gorhom/bottom-sheet', () => ({
  BottomSheetScrollView: ({ children }: PropsWithChildren) => children,
}));

const ANSWERS = 'api/v3/social-compass/answers';

const sandbox = sandboxFor('ada');
beforeAll(async () => {
  // This earlier answer is never touched below, yet it has to be sent along with the new one.
  sandbox.state.socialCompass.set(sandbox.state.members.lookUp('ada')!.guid, 'depth', 70);
});

const show = () => {
  const onSubmit = jest.fn();
  render(<SocialCompassQuestions onSubmit={onSubmit} />, { wrapper: QueryProvider });
  return onSubmit;
};

test('only what was answered is sent, again if the first time fails', async () => {
  jest.spyOn(serviceLocator.log, 'error').mockImplementation();
  const onSubmit = show();
  const slider = await screen.findByLabelText(/^Whose posts/);
  // Nothing is laid out in a test, so the slider gets its width by hand before it is dragged.
  await act(async () => fireEvent(slider, 'layout', { nativeEvent: { layout: { width: 300 } } }));
  act(() =>
    fireGestureHandler<PanGesture>(getByGestureTestId(slider.props.accessibilityLabel), [
      { translationX: 10 },
      { translationX: -90 },
    ]),
  );

  // Adding a fault returns the function that lifts it, which is called before the second try.
  const isRepaired = sandbox.faults.add({ path: ANSWERS, status: 500 });
  fireEvent.press(screen.getByText('Save'));
  await waitFor(() => expect(sandbox.requests.at(-1)?.path).toBe(ANSWERS));
  // The button is enabled again once the failed call has ended; before that, the two checks below
  // would pass without proving anything.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Save' })).toBeEnabled());
  expect(onSubmit).not.toHaveBeenCalled();
  expect(showNotification).not.toHaveBeenCalled();

  isRepaired();
  fireEvent.press(screen.getByText('Save'));
  await waitFor(() => expect(onSubmit).toHaveBeenCalledTimes(1));
  // The dragged 20 has outlived the failed save, and 70 comes from the server.
  expect(sandbox.requests.at(-1)?.body).toEqual({
    'social-compass-answers': { distance: 20, depth: 70 },
  });
});

test('questions that did not load cannot be answered', async () => {
  // The reply succeeds but is empty, which has to lead to the same retry as an error. It is given
  // once, so the second request brings the questions.
  sandbox.faults.add({ path: 'api/v3/social-compass/questions', status: 200, body: {}, times: 1 });
  show();
  fireEvent.press(await screen.findByText('Try again'));
  expect(screen.queryByText('Save')).toBeNull();
  await screen.findByText('Save');
});
