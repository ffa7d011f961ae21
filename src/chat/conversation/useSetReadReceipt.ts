import { useCallback, useRef } from 'react';

import { askPatiently } from '@/network/changes/askServer';
import { useSetReadReceiptMutation } from '@/network/graphql/generated';

import { isNewerGuid } from '../data/chatMessages';
import { refetchUnreadIfLeft } from '../data/unreadMessages';

/** Answers how to tell the server which message was read. It hears of each step forward once. */
export function useSetReadReceipt() {
  const lastGuid = useRef('');
  return useCallback((roomGuid: string, messageGuid: string) => {
    if (!isNewerGuid(messageGuid, lastGuid.current)) return;
    lastGuid.current = messageGuid;
    const send = async () => {
      // A later message tells the same.
      if (lastGuid.current !== messageGuid) return;
      await useSetReadReceiptMutation.fetcher({ roomGuid, messageGuid })();
      refetchUnreadIfLeft(roomGuid);
    };
    // Nobody waits for it, but unheard it would leave the conversation unread.
    askPatiently(send).catch(() => {});
  }, []);
}
