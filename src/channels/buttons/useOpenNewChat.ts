import { StackActions } from '@react-navigation/native';
import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteParams } from '@/frame/navigation/routes';

/**
 * Opens the conversation that a function asks the server for.
 *
 * @param create answers the guid of the room
 * @param replace whether it takes the place of the present screen
 */
export function useOpenNewChat<Arguments extends unknown[]>(
  create: (...args: Arguments) => Promise<string>,
  replace = false,
) {
  const [isLoading, setLoading] = useState(false);
  const [isError, setError] = useState(false);

  async function openNewChat(...args: Arguments): Promise<void> {
    const { i18n, log, navigation } = serviceLocator;
    setLoading(true);
    setError(false);
    try {
      const roomGuid = await create(...args);
      const params: RouteParams['ChatStack'] = { screen: 'Chat', params: { roomGuid } };
      if (replace) navigation.dispatch(StackActions.replace('ChatStack', params));
      else navigation.push('ChatStack', params);
    } catch (failure) {
      if (isAbort(failure)) return;
      log.exception('Error creating chat room', failure);
      setError(true);
      showNotification(i18n.t('errorMessage'), 'danger');
    } finally {
      setLoading(false);
    }
  }

  return { openNewChat, isLoading, isError };
}
