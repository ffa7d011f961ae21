import { StackActions } from '@react-navigation/native';
import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteParams } from '@/frame/navigation/routes';
import { CreateChatRoomDocument, type CreateChatRoomMutation } from '@/network/graphql/generated';
import { gqlFetcher } from '@/network/graphql/gqlFetcher';

/**
 * Opens the conversation with the given members, which the server makes if there is none yet.
 *
 * @param replace whether it takes the place of the present screen
 */
export function useCreateChatRoom(replace = false) {
  const [isLoading, setLoading] = useState(false);
  const [isError, setError] = useState(false);

  async function createChatRoom(otherMemberGuids: string[], groupGuid?: string): Promise<void> {
    const { i18n, log, navigation } = serviceLocator;
    setLoading(true);
    setError(false);
    try {
      const create = gqlFetcher<CreateChatRoomMutation, object>(CreateChatRoomDocument, {
        otherMemberGuids,
        groupGuid,
      });
      const { guid: roomGuid } = (await create()).createChatRoom.node;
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

  return { createChatRoom, isLoading, isError };
}
