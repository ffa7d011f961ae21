import { accountValue } from '@/network/sessions/accountValue';

const MOST_DRAFTS = 20;

/** What was typed and not sent, by room, the latest at the end. */
const drafts = accountValue(
  'CHAT_DRAFTS',
  (stored: [roomGuid: string, text: string][] = []) => stored,
);

export const getChatDraft = (roomGuid: string) =>
  drafts.get().find(([room]) => room === roomGuid)?.[1] ?? '';

export function keepChatDraft(roomGuid: string, text: string): void {
  const others = drafts.get().filter(([room]) => room !== roomGuid);
  drafts.set(text ? ([...others, [roomGuid, text] as const].slice(-MOST_DRAFTS) as never) : others);
}
