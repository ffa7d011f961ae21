/*
 * Runs the hashtag step against a sandbox whose first request for tags fails, then retries and
 * chooses tags. The `auth` store shows whether Continue had an effect.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { renderOnStack } from '../../../../testing/renderOnStack';
import { sandboxFor } from '../../../../testing/sandboxFor';
import { HashTagsScreen } from './HashTagsScreen';

const sandbox = sandboxFor('otto');

test('a new member gets into the app once the tags have come, and three are chosen', async () => {
  const auth = serviceLocator.resolve('auth');
  const isRepaired = sandbox.faults.add({ path: 'api/v2/hashtags/suggested', status: 500 });
  renderOnStack(HashTagsScreen);
  const proceed = () => fireEvent.press(screen.getByText('Continue'));

  const tryAgain = await screen.findByText('Try again');
  isRepaired();
  fireEvent.press(tryAgain);
  const tags = await screen.findAllByRole('checkbox', { checked: false });
  // Two tags are one short of enough, so this press of Continue must change nothing.
  for (const tag of tags.slice(0, 2)) fireEvent.press(tag);
  proceed();
  expect(auth.onboardCompleted).toBe(false);

  // The third tag enables the button, and the same press now completes onboarding.
  fireEvent.press(tags[2]!);
  proceed();
  expect(auth.onboardCompleted).toBe(true);
});
