import { createContext, useState } from 'react';

import type { RouteScreenProps } from '@/frame/navigation/routes';
import { ScreenStack } from '@/frame/navigation/ScreenStack';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { BoostStoreContext, createBoostStore } from './createBoostStore';

/** Closes the whole composer, wherever the member is by then. */
export const CloseComposerContext = createContext<() => unknown>(() => {});

/** The steps that lead to a boost of a post, a channel or a group. */
export default function BoostComposerStack({ route }: RouteScreenProps<'BoostScreenV2'>) {
  const { entity, boostType = 'post' } = route.params;
  const [store] = useState(() => createBoostStore({ boostType, entity }));

  // Where it has taken the place of the post's composer, that one closes with it.
  const close = useCloseOnce();
  const first = { initialParams: route.params };
  return (
    <BoostStoreContext value={store}>
      <CloseComposerContext value={close}>
        <ScreenStack
          initialRouteName={store.goalsEnabled ? 'BoostGoal' : 'BoostAudienceSelector'}
          routes={{
            BoostGoal: store.goalsEnabled ? first : {},
            BoostButton: {},
            BoostLink: {},
            BoostAudienceSelector: store.goalsEnabled ? {} : first,
            BoostComposer: {},
            BoostReview: {},
          }}
        />
      </CloseComposerContext>
    </BoostStoreContext>
  );
}
