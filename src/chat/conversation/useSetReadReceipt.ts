import { useCallback, useRef } from 'react';

import { useSetReadReceiptMutation } from '@/network/graphql/generated';

import { isNewerGuid } from '../data/chatMessages';

/** Answers how to tell the server which message was read. It hears of each step forward once. */
export function useSetReadReceipt() {
  const lastGuid = useRef('');
  return useCallback((roomGuid: string, messageGuid: string) => {
    if (!isNewerGuid(messageGuid, lastGuid.current)) return;
    lastGuid.current = messageGuid;
    // Nobody waits for it, and the next message tells the same.
    useSetReadReceiptMutation
      .fetcher({ roomGuid, messageGuid })()
      .catch(() => {});
  }, []);
}
