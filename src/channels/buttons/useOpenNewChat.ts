import { NavigationContext, StackActions } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteParams } from '@/frame/navigation/routes';
import { LoadGuard } from '@/network/sessions/accountBoundary';

/**
 * Opens the conversation that a function asks the server for.
 *
 * @param create answers the guid of the room
 * @param replace whether it takes the place of the present screen, also below what was opened meanwhile
 */
export function useOpenNewChat<Arguments extends unknown[]>(
  create: (...args: Arguments) => Promise<string>,
  replace = false,
) {
  const present = use(NavigationContext);
  const [isLoading, setLoading] = useState(false);
  const [isError, setError] = useState(false);
  const [loads] = useState(() => new LoadGuard());
  // Whoever has left meanwhile is not called back.
  useEffect(() => () => loads.cancel(), [loads]);

  async function openNewChat(...args: Arguments): Promise<void> {
    const { i18n, log, navigation } = serviceLocator;
    const isWanted = loads.start();
    setLoading(true);
    setError(false);
    try {
      const roomGuid = await create(...args);
      if (!isWanted()) return;
      const params: RouteParams['ChatStack'] = { screen: 'Chat', params: { roomGuid } };
      if (replace && present) {
        const target = present.getState().key;
        present.dispatch({ ...StackActions.replace('ChatStack', params), target });
      } else {
        navigation.push('ChatStack', params);
      }
    } catch (failure) {
      if (isAbort(failure) || !isWanted()) return;
      setError(true);
      if (isHandled(failure)) return;
      log.exception('Error creating chat room', failure);
      showNotification(i18n.t('errorMessage'), 'danger');
    } finally {
      setLoading(false);
    }
  }

  return { openNewChat, isLoading, isError };
}
