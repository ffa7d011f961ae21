import { focusManager } from '@tanstack/react-query';
import { delay } from 'es-toolkit/promise/delay';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { askPatiently } from '@/network/changes/askServer';
import { queryClient } from '@/network/queries/queryClient';

import {
  fetchChatMessages,
  getChatMessagesKey,
  removeChatMessage,
  type MessagePage,
  type MessagePages,
} from './chatMessages';
import { followChat } from './chatRoomEvents';

const MOST_FAILURES = 10;
/** Between two tries, in milliseconds. */
const PAUSE = 1000;
/** With the second, the server begins to send the events of a room that is new to it. */
const CONNECTION_EVENTS = ['connect', 'chat_rooms'];

const opened = new Set<ConversationPages>();

/**
 * Brings the messages of one open conversation into the cache. Older and newer ones may be under way at the
 * same time, so each step takes the pages as it finds them.
 */
export class ConversationPages {
  /** Fetches the newest page, with which the conversation opens. */
  readonly firstPage;

  private isClosed = new AbortController().signal;
  private catchUp?: Promise<boolean>;
  private isOutdated = false;
  private olderPage?: Promise<void>;
  /** Pages that are under way may still hold them. */
  private readonly deleted = new Set<string>();

  constructor(private readonly roomGuid: string) {
    this.firstPage = {
      queryKey: getChatMessagesKey(roomGuid),
      queryFn: async ({ signal }: { signal: AbortSignal }): Promise<MessagePages> => ({
        pages: [await fetchChatMessages(roomGuid, {}, signal)],
      }),
    };
  }

  /** What was missed without a connection, or in the background, is caught up with. Answers how to close. */
  open(): () => void {
    const closing = new AbortController();
    this.isClosed = closing.signal;
    opened.add(this);
    const { socket } = serviceLocator;
    const catchUp = () => void this.loadNewMessages();
    const leaveConnection = followChat(() => {
      CONNECTION_EVENTS.forEach((event) => socket.subscribe(event, catchUp));
      return () => CONNECTION_EVENTS.forEach((event) => socket.unsubscribe(event, catchUp));
    });
    const leaveFocus = focusManager.subscribe((isFocused) => isFocused && catchUp());
    return () => {
      leaveConnection();
      leaveFocus();
      opened.delete(this);
      closing.abort();
    };
  }

  /**
   * Fetches everything newer, and answers whether that went well. Whoever calls meanwhile waits for the same
   * run; since it may have asked too early for them, another one follows.
   */
  async loadNewMessages(): Promise<boolean> {
    if (this.isClosed.aborted) {
      // The member may have left while a picture was sent, and come back to see it.
      const again = [...opened].find(({ roomGuid }) => roomGuid === this.roomGuid);
      return again ? again.loadNewMessages() : false;
    }
    if (this.catchUp) {
      this.isOutdated = true;
      return this.catchUp;
    }
    this.catchUp = this.loadAllNewMessages();
    const isDone = await this.catchUp;
    this.catchUp = undefined;
    if (this.isOutdated) {
      this.isOutdated = false;
      void this.loadNewMessages();
    }
    return isDone;
  }

  async loadOlderMessages(): Promise<void> {
    this.olderPage ??= this.loadOlderPage();
    await this.olderPage;
    this.olderPage = undefined;
  }

  remove(messageGuid: string): void {
    this.deleted.add(messageGuid);
    removeChatMessage(messageGuid, this.firstPage.queryKey);
  }

  private async loadAllNewMessages(): Promise<boolean> {
    const { isClosed, roomGuid } = this;
    try {
      // It may still be under way, or have failed.
      await queryClient.fetchQuery({ ...this.firstPage, staleTime: Infinity });
    } catch {
      return false;
    }
    for (let failures = 0; failures < MOST_FAILURES && !isClosed.aborted;) {
      try {
        const after = this.end;
        const page = await fetchChatMessages(roomGuid, { after }, isClosed);
        if (!page.edges.length) return true;
        // The room may be open twice, and the other one have been faster.
        if (this.end !== after) continue;
        // Where nobody had written yet, the newest page is the first one again.
        this.setPages((pages) => (after ? [page, ...pages] : [page]));
        if (!page.pageInfo.hasNextPage) return true;
      } catch (failure) {
        if (isAbort(failure)) return false;
        failures += 1;
        await delay(PAUSE);
      }
    }
    return false;
  }

  private async loadOlderPage(): Promise<void> {
    const before = this.start;
    if (!before) return;
    try {
      // Messages that do not fill the screen leave nothing to scroll, which would ask again.
      const page = await askPatiently(() =>
        fetchChatMessages(this.roomGuid, { before }, this.isClosed),
      );
      if (this.start === before) this.setPages((pages) => [...pages, page]);
    } catch (failure) {
      serviceLocator.log.exception('[ConversationPages] loadOlderPage', failure);
    }
  }

  private get pages(): MessagePage[] {
    return queryClient.getQueryData<MessagePages>(this.firstPage.queryKey)?.pages ?? [];
  }

  private get end(): string | null | undefined {
    return this.pages[0]?.pageInfo.endCursor;
  }

  /** Nothing if the conversation is there from its beginning. */
  private get start(): string | null | undefined {
    const oldest = this.pages.at(-1)?.pageInfo;
    return oldest?.hasPreviousPage ? oldest.startCursor : null;
  }

  private setPages(change: (pages: MessagePage[]) => MessagePage[]): void {
    const { queryKey } = this.firstPage;
    queryClient.setQueryData<MessagePages>(
      queryKey,
      (held) => held && { pages: change(held.pages) },
    );
    this.deleted.forEach((guid) => removeChatMessage(guid, queryKey));
  }
}
