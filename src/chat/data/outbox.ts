import { CanceledError } from 'axios';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { NetworkError } from '@/foundation/errors/NetworkError';
import { showNotification } from '@/foundation/toasts/showNotification';
import { askPatiently, askServer } from '@/network/changes/askServer';
import { isUnanswered } from '@/network/changes/isUnanswered';
import { mayAnswerLater } from '@/network/changes/mayAnswerLater';
import { useCreateChatMessageMutation } from '@/network/graphql/generated';
import { perAccount } from '@/network/sessions/accountBoundary';
import { accountValue } from '@/network/sessions/accountValue';

import { describeFailure } from './describeFailure';
import { findOwnMessage, getLastMessageGuid, isNewerGuid } from './chatMessages';

/** What the member has written, until the conversation shows it as the server's. */
export interface OutgoingMessage {
  id: string;
  roomGuid: string;
  plainText: string;
  /** In milliseconds. */
  time: number;
  /** The last message before it. Once that is known, the server may have this one. */
  since?: string;
  /** Under which guid the server has it. */
  sentGuid?: string;
  hasFailed?: boolean;
}

/** After so many tries that never arrived, one after the other, a message counts as failed. */
const MOST_LOSSES = 3;

/** It outlasts the conversation, the app and a change of accounts. The earliest first. */
const messages = accountValue('CHAT_OUTBOX', (stored: OutgoingMessage[] = []) =>
  stored.some(({ sentGuid }) => sentGuid) ? stored.filter(({ sentGuid }) => !sentGuid) : stored,
);

/** The rooms that messages are being sent to, in each one after the other. */
const busyRooms = perAccount(() => new Set<string>());

/** Observable. The earliest first. */
export const getOutgoingMessages = (roomGuid: string) =>
  messages.get().filter((message) => message.roomGuid === roomGuid);

/** Sends a message as soon as those before it have left. */
export function sendMessage(roomGuid: string, plainText: string): void {
  const time = Date.now();
  const held = messages.get();
  let number = getOutgoingMessages(roomGuid).length;
  const getId = () => `${Math.floor(time / 1000)}${number}`;
  while (held.some(({ id }) => id === getId())) number += 1;
  messages.set([...held, { id: getId(), roomGuid, plainText, time }]);
  void sendAll(roomGuid);
}

export function resendMessage(id: string): void {
  const message = messages.get().find((each) => each.id === id);
  if (!message) return;
  update(id, { hasFailed: false });
  void sendAll(message.roomGuid);
}

export function dropMessages(ids: string[]): void {
  messages.set(messages.get().filter(({ id }) => !ids.includes(id)));
}

/** Goes on with what was left when the app closed or another account took over. */
export function resumeSending(): void {
  new Set(messages.get().map(({ roomGuid }) => roomGuid)).forEach((room) => void sendAll(room));
}

async function sendAll(roomGuid: string): Promise<void> {
  const rooms = busyRooms();
  if (rooms.has(roomGuid)) return;
  rooms.add(roomGuid);
  const findNext = () =>
    getOutgoingMessages(roomGuid).find(({ sentGuid, hasFailed }) => !sentGuid && !hasFailed);
  try {
    const isWanted = () => busyRooms() === rooms;
    for (let next = findNext(); next; next = findNext()) await send(next, isWanted);
  } catch {
    // Another account uses the app. It goes on when this one is back.
  } finally {
    rooms.delete(roomGuid);
  }
}

async function send(message: OutgoingMessage, isWanted: () => boolean): Promise<void> {
  const { id } = message;
  try {
    update(id, { sentGuid: await deliver(message, isWanted) });
  } catch (failure) {
    if (isAbort(failure)) throw failure;
    serviceLocator.log.exception('[useChatRoomMessagesQuery]', failure);
    // What was not refused may still arrive, and is looked for before it is sent again.
    update(id, { hasFailed: true, ...(!mayAnswerLater(failure) && { since: undefined }) });
    showNotification(describeFailure(failure, serviceLocator.i18n.t('errorMessage')), 'danger');
  }
}

/** Answers with the guid that the server has given the message. */
async function deliver(
  { id, roomGuid, plainText, since }: OutgoingMessage,
  isWanted: () => boolean,
): Promise<string> {
  const find = (after: string) =>
    findOwnMessage(roomGuid, after, (message) => message.plainText.trim() === plainText);
  const getEnd = () => getEndOf(roomGuid);
  for (let losses = 0; ; losses += 1) {
    if (since !== undefined) {
      const after = since;
      const found = await askServer(() => find(after));
      if (found) return found.node.guid;
      if (losses === MOST_LOSSES) throw new NetworkError('The server does not answer');
    }
    since ??= await askPatiently(getEnd);
    // The account may have been away and back meanwhile, and have begun anew.
    if (!isWanted()) throw new CanceledError();
    update(id, { since });
    try {
      const reply = await useCreateChatMessageMutation.fetcher({ roomGuid, plainText })();
      return reply.createChatMessage.node.guid;
    } catch (failure) {
      if (isUnanswered(failure)) continue;
      // A server that breaks down may do so after it has taken the message.
      const found = mayAnswerLater(failure) && (await find(since).catch(() => undefined));
      if (!found) throw failure;
      return found.node.guid;
    }
  }
}

/** The last message, be it one that the conversation has not fetched yet. */
async function getEndOf(roomGuid: string): Promise<string> {
  const last = await getLastMessageGuid(roomGuid);
  return getOutgoingMessages(roomGuid).reduce(
    (end, { sentGuid = '' }) => (isNewerGuid(sentGuid, end) ? sentGuid : end),
    last,
  );
}

function update(id: string, change: Partial<OutgoingMessage>): void {
  messages.set(messages.get().map((each) => (each.id === id ? { ...each, ...change } : each)));
}
