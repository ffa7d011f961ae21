/*
 * Runs one scenario over four suggestion screens: the first load fails, the server recovers, and a
 * press on Try again brings the rows.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { QueryProvider } from '@/network/queries/QueryProvider';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import { ChannelsScreen } from './first/ChannelsScreen';
import { GroupsScreen } from './first/GroupsScreen';
import SuggestedChannelsScreen from './steps/SuggestedChannelsScreen';
import SuggestedGroupsScreen from './steps/SuggestedGroupsScreen';

const sandbox = sandboxFor('otto');

// Each row holds a title, a screen, the path that fails and a text found in loaded rows.
// ComponentType<never> lets screens with different props share the table, and the cast below makes
// them renderable again.
test.each<[string, ComponentType<never>, string, RegExp]>([
  ['channels, at first', ChannelsScreen, 'api/v3/recommendations', /Tanabe/],
  ['groups, at first', GroupsScreen, 'api/v2/suggestions/group', /members/i],
  ['channels', SuggestedChannelsScreen, 'api/v2/suggestions/user', /Tanabe/],
  ['groups', SuggestedGroupsScreen, 'api/v2/feeds/global/hot/groups', /members/i],
])('suggested %s can be asked for again after a failure', async (_, Screen, path, row) => {
  const isRepaired = sandbox.faults.add({ path, status: 500 });
  const Tested = Screen as ComponentType;
  renderOnStack((props: object) => (
    <QueryProvider>
      <Tested {...props} />
    </QueryProvider>
  ));
  const tryAgain = await screen.findByText('Try again');
  expect(screen.queryAllByText(row)).toEqual([]);
  // Comes before the press, or the second request would fail like the first.
  isRepaired();
  fireEvent.press(tryAgain);
  expect(await screen.findAllByText(row)).not.toEqual([]);
  expect(screen.queryByText('Try again')).toBeNull();
});
