/*
 * Renders the whole discovery screen as a tenant's network sees it, with the sandbox server behind
 * it, and walks from the latest posts through channels to groups. It checks the order of the tabs,
 * which one is open at first, and that a blocked channel leaves the list.
 */
import '@shopify/flash-list/jestSetup';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import type * as constants from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MText } from '@/kit/typography/MText';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { StoresProvider } from '@/models/stores/StoresProvider';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import DiscoveryV2Screen from './DiscoveryV2Screen';

// Jest moves this above the imports, so the screen and all it imports see a tenant from the start.
// The other constants stay real.
jest.mock('@/foundation/config/constants', () => ({
  ...jest.requireActual<typeof constants>('@/foundation/config/constants'),
  IS_TENANT: true,
}));

const MockActivity = ({ entity }: { entity: ActivityModel }) => <MText>{entity.message}</MText>;
jest.mock('@/posts/activity/Activity', () => ({
  Activity: (props: { entity: ActivityModel }) => <MockActivity {...props} />,
}));

const sandbox = sandboxFor('ada');

test('the network of a tenant begins with its latest posts, and lists everybody', async () => {
  // The screen gets the providers for queries and stores around it, inside the navigation stack.
  const Tested = (props: ComponentProps<typeof DiscoveryV2Screen>) => (
    <QueryProvider>
      <StoresProvider>
        <DiscoveryV2Screen {...props} />
      </StoresProvider>
    </QueryProvider>
  );
  renderOnStack(Tested, {});
  await screen.findByText(/First loaf out of the new oven/);
  const tabs = screen.getAllByRole('tab');
  const titles = ['Latest', 'Trending', 'Trending tags', 'Channels', 'Groups'];
  expect(tabs).toHaveLength(titles.length);
  // Compares by place, so a tab in the wrong order fails and not only a missing one.
  tabs.forEach((tab, place) => within(tab).getByText(titles[place]!));
  // Throws if there is no such tab, which makes it a check by itself.
  screen.getByRole('tab', { name: 'Latest', selected: true });

  // Both also those that the member follows already.
  fireEvent.press(screen.getByText('Channels'));
  await screen.findByText('@mateo');
  const mateo = sandbox.state.members.lookUp('mateo')!.guid;
  // Nothing is loaded again here: the channel has to vanish as soon as its guid is on the block
  // list.
  act(() => serviceLocator.resolve('blockList').add(mateo));
  expect(screen.queryByText('@mateo')).toBeNull();
  // The word may be on the screen several times, and the last one is pressed.
  fireEvent.press(screen.getAllByText('Groups').at(-1)!);
  await screen.findByText('Sourdough & Co.');
  // Before it reads on.
  screen.unmount();
});
