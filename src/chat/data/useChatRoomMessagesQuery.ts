import { useQuery } from '@tanstack/react-query';
import { compareShallow, computed } from 'mobx';
import { useEffect, useMemo, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { deliver } from '@/network/changes/deliver';
import { useDeleteChatMessageMutation } from '@/network/graphql/generated';
import { ChatRoomEventType, type ChatRoomEvent } from '@/network/live/GlobalChatSocketService';

import { fetchChatMessages, isNewerGuid, type ChatMessage } from './chatMessages';
import { useChatRoomEventByType } from './chatRoomEvents';
import { ConversationPages } from './ConversationPages';
import { describeFailure } from './describeFailure';
import {
  dropMessages,
  getOutgoingMessages,
  resumeSending,
  sendMessage,
  type OutgoingMessage,
} from './outbox';

/** A message as the conversation shows it. Without a cursor it is the member's own and on its way. */
export type ShownMessage = ChatMessage & {
  /** The server does not have it, and the member may send it again. */
  hasFailed?: boolean;
  /** The server is asked to delete it. */
  isLeaving?: boolean;
};

const EVENT_TYPES = [ChatRoomEventType.NewMessage, ChatRoomEventType.MessageDeleted];

const NOT_DELETED = 'Error deleting message';

/** The messages of an open conversation, the newest first, and what can be done there. For observers. */
export function useChatRoomMessagesQuery(roomGuid: string) {
  const conversation = useMemo(() => new ConversationPages(roomGuid), [roomGuid]);
  const { data, error, isLoading, refetch } = useQuery(conversation.firstPage);
  const loaded = useMemo(
    () => data?.pages.flatMap(({ edges }) => [...edges].reverse()) ?? [],
    [data],
  );
  const outgoing = useMemo(
    () => computed(() => getOutgoingMessages(roomGuid), { equals: compareShallow }),
    [roomGuid],
  ).get();
  const [leaving, setLeaving] = useState<readonly string[]>([]);
  const messages = useMemo((): ShownMessage[] => {
    const pending = outgoing.filter((message) => !isAmong(loaded, message));
    const arrived = loaded.map((message) =>
      leaving.includes(message.node.guid) ? { ...message, isLeaving: true } : message,
    );
    return [...pending.map(toShownMessage).reverse(), ...arrived];
  }, [outgoing, loaded, leaving]);

  useEffect(() => {
    resumeSending();
    return conversation.open();
  }, [conversation]);

  useEffect(() => {
    const arrived = outgoing.filter((message) => isAmong(loaded, message));
    if (arrived.length) dropMessages(arrived.map(({ id }) => id));
    else if (outgoing.some(({ sentGuid }) => sentGuid)) void conversation.loadNewMessages();
  }, [conversation, outgoing, loaded]);

  useChatRoomEventByType(roomGuid, EVENT_TYPES, onEvent, true);

  function onEvent({ type, metadata }: ChatRoomEvent): void {
    if (type === ChatRoomEventType.NewMessage) void conversation.loadNewMessages();
    else if (metadata?.messageGuid) conversation.remove(metadata.messageGuid);
    else serviceLocator.log.warn('No message guid found in event data for deleted event');
  }

  async function deleteMessage(messageGuid: string): Promise<void> {
    const place = loaded.findIndex(({ node }) => node.guid === messageGuid);
    /** The page that ends with the message, if it is still there. */
    const position = { before: loaded[place - 1]?.cursor };
    const isGone = async () => {
      const { edges } = await fetchChatMessages(roomGuid, position);
      return edges.some(({ node }) => node.guid === messageGuid) ? undefined : true;
    };
    setLeaving((guids) => [...guids, messageGuid]);
    try {
      const isDeleted = await deliver(async () => {
        const variables = { roomGuid, messageGuid };
        return (await useDeleteChatMessageMutation.fetcher(variables)()).deleteChatMessage;
      }, isGone);
      if (!isDeleted) throw new Error(NOT_DELETED);
      conversation.remove(messageGuid);
      showNotification('Message deleted');
    } catch (failure) {
      if (isHandled(failure)) return;
      serviceLocator.log.exception('[useDeleteChatMessageMutation]', failure);
      showNotification(describeFailure(failure, NOT_DELETED));
    } finally {
      setLeaving((guids) => guids.filter((guid) => guid !== messageGuid));
    }
  }

  return {
    roomGuid,
    messages,
    /** Why there is nothing from the server, if it could not be fetched. */
    error: data ? null : error,
    isLoading,
    refetch,
    hasNextPage: data?.pages.at(-1)?.pageInfo.hasPreviousPage,
    fetchNextPage: () => conversation.loadOlderMessages(),
    loadNewMessages: () => conversation.loadNewMessages(),
    send: (text: string) => sendMessage(roomGuid, text),
    /** Gives up a message that has failed, by its guid. */
    discard: (messageGuid: string) => dropMessages([messageGuid]),
    deleteMessage,
  };
}

/** The loaded messages have no gaps: what is older than the newest of them is there, or deleted by now. */
function isAmong([newest]: ChatMessage[], { sentGuid }: OutgoingMessage): boolean {
  return Boolean(sentGuid && newest && !isNewerGuid(sentGuid, newest.node.guid));
}

function toShownMessage({ id, plainText, time, hasFailed }: OutgoingMessage): ShownMessage {
  const user = serviceLocator.session.getUser();
  const { guid, name, username } = user;
  const senderId = `user-${guid}`;
  return {
    cursor: '',
    hasFailed,
    node: {
      id,
      guid: id,
      plainText,
      timeCreatedISO8601: new Date(time).toISOString(),
      timeCreatedUnix: String(Math.floor(time / 1000)),
      sender: {
        id: senderId,
        node: { id: senderId, guid, name, username, iconUrl: user.getAvatarSource().uri },
      },
      richEmbed: null,
      image: null,
    },
  };
}
