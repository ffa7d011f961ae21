import { createContext, useEffect, useRef, useState } from 'react';

import type { RouteScreenProps } from '@/frame/navigation/routes';
import { ScreenStack } from '@/frame/navigation/ScreenStack';
import { useRouteRemoval } from '@/kit/sheets/useRouteRemoval';
import { BoostStoreContext, createBoostStore } from './createBoostStore';

/** Closes the whole composer, wherever the member is by then. */
export const CloseComposerContext = createContext(() => {});

/** The steps that lead to a boost of a post, a channel or a group. */
export default function BoostComposerStack({
  navigation,
  route,
}: RouteScreenProps<'BoostScreenV2'>) {
  const { entity, boostType = 'post' } = route.params;
  const [store] = useState(() => createBoostStore({ boostType, entity }));

  const remove = useRouteRemoval(undefined);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const close = () => {
    if (!isOpen.current) return;
    // Where it has taken the place of the post's composer, that one closes with it.
    if (navigation.getState().routes.length > 1) remove();
    else navigation.getParent()?.goBack();
  };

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
