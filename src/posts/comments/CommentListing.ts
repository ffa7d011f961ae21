import { clamp } from 'es-toolkit/math/clamp';
import {
  action,
  makeObservable,
  observable,
  observableRef,
  observableShallow,
  runInAction,
} from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { isNetworkError } from '@/foundation/errors/NetworkError';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { restoreModels } from '@/models/entities/storedChanges';
import { toCount } from '@/models/entities/toCount';
import { updateAll } from '@/models/entities/viewerChanges';
import type { EventHandler } from '@/network/live/SocketService';
import { LoadGuard } from '@/network/sessions/accountBoundary';

import { CommentModel } from './CommentModel';
import {
  fetchComments,
  getComment,
  getComments,
  type CommentPage,
  type CommentPageQuery,
  type CommentRecord,
} from './commentsApi';

export const PAGE_SIZE = 12;
/** So far down the listing looks for what it has missed. */
export const MOST_READ_ANEW = 50;

/**
 * One level of a thread: the comments on a post, or the replies to one of them. What others do there
 * shows at once, from the first load until the listing is released.
 */
export class CommentListing {
  /** The latest first. */
  comments: CommentModel[] = [];
  /** Held back until the reader asks for them. */
  spamComments: CommentModel[] = [];
  spamCommentsShown = false;

  loaded = false;
  /** Earlier comments are on their way. */
  loadingPrevious = false;
  /** Later comments are on their way. */
  loadingNext = false;
  refreshing = false;
  /** The server's marks for the next page of either direction; empty at the ends. */
  loadPrevious = '';
  loadNext = '';

  /** The comment that the reader has come for, until a first page has shown it. */
  focusedCommentUrn = this.getFocusedCommentUrn();
  socketRoomName = '';
  /** The comment that is answered here. */
  parent: CommentModel | null = null;

  /** Pages that were on their way may still hold them. */
  private readonly gone = new Set<string>();
  private isListening = false;
  private opening?: Promise<void>;
  /** Resolves once all that was heard of so far is taken in. */
  private news: Promise<unknown> = Promise.resolve();
  private readonly loads = { earlier: new LoadGuard(), later: new LoadGuard() };
  private readonly updates = new LoadGuard();

  constructor(readonly entity: ActivityModel) {
    makeObservable<this, 'insert' | 'drop' | 'receive' | 'setComments' | 'takeLatest'>(this, {
      comments: observableShallow,
      spamComments: observableShallow,
      spamCommentsShown: observable,
      loaded: observable,
      loadingPrevious: observable,
      loadingNext: observable,
      refreshing: observable,
      loadPrevious: observable,
      loadNext: observable,
      parent: observableRef,
      clearComments: action,
      showSpamComments: action,
      setParent: action,
      insert: action,
      drop: action,
      receive: action,
      setComments: action,
      takeLatest: action,
    });
  }

  get guid(): string {
    return this.entity.entity_guid || this.entity.guid;
  }

  getParentPath(): string {
    return this.parent?.child_path || '0:0:0';
  }

  getLevel(): number {
    return this.getParentPath()
      .split(':')
      .filter((guid) => guid !== '0').length;
  }

  getFocusedCommentUrn(): string | null {
    const params = serviceLocator.navigation.getCurrentState()?.params;
    const urn = (params as { focusedCommentUrn?: string } | undefined)?.focusedCommentUrn;
    // As it was written in a link.
    return urn?.replaceAll(/%3A/gi, ':') ?? null;
  }

  /** Before the first load. */
  setParent(parent: CommentModel): void {
    this.parent = parent;
  }

  /** The load that the listing begins with, once for all who ask until it is released. */
  open(): Promise<void> {
    return (this.opening ??= this.loadComments());
  }

  async loadComments(earlier = true): Promise<void> {
    if (this.refreshing) return;
    if (this.loaded && !this.isListening && this.socketRoomName) {
      // Who comes back no longer looks for the comment around which the listing was opened.
      if (this.loadNext) return this.refresh();
      this.listen();
      void this.catchUp();
    }
    if (earlier ? this.loadingPrevious : this.loadingNext) return;
    if (this.loaded && !(earlier ? this.loadPrevious : this.loadNext)) return;
    const isFirst = !this.loaded;
    await this.loadPage(earlier);
    // The post itself may have been read long before.
    if (isFirst && this.loaded && !this.parent) void this.readTotal();
  }

  async refresh(): Promise<void> {
    if (this.refreshing) return;
    const { socketRoomName } = this;
    this.clearComments();
    // It is still the same room.
    this.socketRoomName = socketRoomName;
    runInAction(() => (this.refreshing = true));
    await this.loadPage(true);
    void this.readTotal();
  }

  clearComments(): void {
    this.release();
    this.empty();
    this.socketRoomName = '';
  }

  /** Whoever shows the listing closes. The next load brings it up to date and listens again. */
  release(): void {
    this.opening = undefined;
    this.unlisten();
    this.gone.clear();
    this.updates.cancel();
    this.cancelPages();
  }

  showSpamComments(): void {
    this.spamCommentsShown = true;
    // One that came in live, or was written here, is in view already.
    this.comments.push(...this.spamComments.filter(({ _guid }) => !this.find(_guid)));
  }

  checkListen({ socketRoomName }: CommentPage): void {
    if (this.isListening || !socketRoomName) return;
    this.socketRoomName = socketRoomName;
    this.listen();
  }

  listen(): void {
    if (this.isListening) return;
    this.isListening = true;
    const { socket } = serviceLocator;
    for (const [event, handler] of this.handlers) socket.subscribe(event, handler);
    socket.join(this.socketRoomName);
  }

  unlisten(): void {
    if (!this.isListening) return;
    this.isListening = false;
    const { socket } = serviceLocator;
    for (const [event, handler] of this.handlers) socket.unsubscribe(event, handler);
    socket.leave(this.socketRoomName);
  }

  protected findByGuid(guid: string): CommentModel | undefined {
    return this.comments.find((comment) => String(comment.guid) === String(guid));
  }

  /**
   * Puts a comment where its age belongs: comments that came in live may stand above a page that was
   * not read yet.
   */
  protected insert(comment: CommentModel): void {
    if (this.find(comment._guid)) return;
    const place = this.comments.findIndex((other) => isOlder(other, comment));
    this.comments.splice(place < 0 ? this.comments.length : place, 0, comment);
  }

  /** The comment is deleted, and its replies with it. */
  protected drop(_guid: string): void {
    this.gone.add(String(_guid));
    const comment = this.held.find(isSame({ _guid }));
    if (!comment) return;
    this.remove(comment);
    this.parent?.decreaseReply();
    if (comment.replies_count > 0) void this.readTotal();
    else this.countTotal(-1);
  }

  /** Of the comments on the post, among which the replies of all levels count. */
  protected countTotal(change: number): void {
    updateAll(this.entity, { 'comments:count': Math.max(0, this.total + change) });
  }

  /** Only the server knows how many have come or gone while nobody listened, or with a whole thread. */
  protected async readTotal(): Promise<void> {
    const { news } = this;
    await news;
    const { total } = this;
    try {
      const record = await this.entity.fetchRecord();
      // What was counted meanwhile may be missing in the answer, and what is yet to be may be in it.
      if (this.total !== total || this.news !== news) await this.readTotal();
      else this.countTotal(toCount(record['comments:count'] as number) - total);
    } catch (failure) {
      this.logUpdate(failure);
    }
  }

  private get total(): number {
    return toCount(this.entity['comments:count']);
  }

  protected get held(): CommentModel[] {
    return [...this.comments, ...this.spamComments];
  }

  protected find(_guid: string): CommentModel | undefined {
    return this.comments.find(isSame({ _guid }));
  }

  private remove(comment: CommentModel): void {
    this.comments = this.comments.filter((other) => other !== comment);
    this.spamComments = this.spamComments.filter((other) => other !== comment);
  }

  private async loadPage(isEarlier: boolean): Promise<void> {
    const isWanted = this.loads[isEarlier ? 'earlier' : 'later'].start();
    const loading = isEarlier ? 'loadingPrevious' : 'loadingNext';
    runInAction(() => (this[loading] = true));
    // What happens while the page is on its way would be missing.
    if (this.socketRoomName) this.listen();
    try {
      const page = await getComments({
        ...this.query,
        focusedUrn: this.focusedCommentUrn,
        ...(isEarlier ? { earlierThan: this.loadPrevious } : { laterThan: this.loadNext }),
      });
      if (!isWanted()) return;
      this.setComments(page, isEarlier);
      this.checkListen(page);
    } catch (failure) {
      if (!isNetworkError(failure) && !isAbort(failure)) {
        serviceLocator.log.exception('[CommentsStore] loadComments', failure);
      }
    }
    if (!isWanted()) return;
    this.focusedCommentUrn = null;
    runInAction(() => {
      this[loading] = false;
      this.refreshing = false;
    });
  }

  private cancelPages(): void {
    this.loads.earlier.cancel();
    this.loads.later.cancel();
    runInAction(() => {
      this.loadingPrevious = false;
      this.loadingNext = false;
      this.refreshing = false;
    });
  }

  private empty(): void {
    this.comments = [];
    this.spamComments = [];
    this.spamCommentsShown = false;
    this.loaded = false;
    this.loadPrevious = '';
    this.loadNext = '';
  }

  protected get query(): CommentPageQuery {
    return {
      entityGuid: this.guid,
      parentPath: this.getParentPath(),
      level: this.getLevel(),
      limit: PAGE_SIZE,
    };
  }

  private setComments(page: CommentPage, isEarlier: boolean): void {
    if (isEarlier || !this.loaded) this.loadPrevious = page['load-previous'] || '';
    if (!isEarlier || !this.loaded) this.loadNext = page['load-next'] || '';
    this.loaded = true;
    const create = () => CommentModel.createMany(page.comments);
    const comments = page.isCopy ? restoreModels(create) : create();
    for (const comment of isEarlier ? comments.reverse() : comments) this.add(comment, isEarlier);
  }

  private add(comment: CommentModel, isEarlier: boolean): void {
    if (this.gone.has(String(comment._guid)) || this.held.some(isSame(comment))) return;
    if (comment.spam) this.spamComments[isEarlier ? 'push' : 'unshift'](comment);
    else this.insert(comment);
  }

  /** Makes up for the events that were lost. */
  private async catchUp(): Promise<void> {
    const isWanted = this.updates.start();
    const before = [...this.comments];
    try {
      // Any of those in view may have been deleted.
      const limit = clamp(before.length, PAGE_SIZE, MOST_READ_ANEW);
      const page = await fetchComments({ ...this.query, limit });
      if (!isWanted()) return;
      this.takeLatest(page, before);
    } catch (failure) {
      this.logUpdate(failure);
    }
    // The listing above asks as well.
    if (isWanted() && !this.parent) await this.readTotal();
  }

  private takeLatest(page: CommentPage, before: readonly CommentModel[]): void {
    const latest = page.comments ?? [];
    const [start] = page['load-previous'] ? latest : [];
    const isBelow = (comment: CommentModel) => !!start && isOlder(comment, start);
    if (!this.loadNext) {
      if (start && !latest.some((record) => before.some(isSame(record)))) {
        // More has come than fits on a page: what lies between would be missing.
        this.cancelPages();
        this.loaded = true;
        this.held.filter(isBelow).forEach((comment) => this.remove(comment));
      }
      if (!this.held.some(isBelow)) this.loadPrevious = page['load-previous'] || '';
    }
    for (const comment of before) {
      if (!isBelow(comment) && !latest.some(isSame(comment))) this.remove(comment);
    }
    for (const record of latest) {
      // In the place of a deleted comment an earlier one comes in view.
      const isEarlier = before.length > 0 && before.every((comment) => isOlder(record, comment));
      const known = this.find(record._guid);
      if (known) known.update(record);
      // Later pages are still to come, and bring what was not read yet.
      else if (!this.loadNext || isEarlier) this.add(CommentModel.create(record), isEarlier);
    }
  }

  /** The next page of earlier comments brings it, and the ones between. */
  private isToCome(record: CommentRecord): boolean {
    const { held, loadPrevious } = this;
    return !!loadPrevious && held.length > 0 && held.every((other) => isOlder(record, other));
  }

  /** Takes over what another member has written, or what has become of a comment. */
  private receive(record: CommentRecord): void {
    const known = this.find(record._guid);
    if (known) {
      this.countTotal(toCount(record['replies_count'] as number) - known.replies_count);
      known.update(record);
      return;
    }
    if (this.gone.has(String(record._guid))) return;
    const comment = CommentModel.create(record);
    this.insert(comment);
    // The listing above counts its replies.
    if (!this.parent) this.countTotal(1 + comment.replies_count);
  }

  /** @param mayBeGone takes the comment out if the server does not have it */
  private read(commentGuid: string, mayBeGone = false): void {
    this.news = Promise.all([this.news, this.takeIn(commentGuid, mayBeGone)]);
  }

  private async takeIn(commentGuid: string, mayBeGone: boolean): Promise<void> {
    try {
      const record = await getComment(this.guid, commentGuid, this.getParentPath());
      if (!this.isListening || (record && this.isToCome(record))) return;
      if (record) this.receive(record);
      else if (mayBeGone) this.drop(commentGuid);
    } catch (failure) {
      this.logUpdate(failure);
    }
  }

  private logUpdate(failure: unknown): void {
    if (isAbort(failure)) return;
    serviceLocator.log.exception('[CommentsStore] commentSocket', failure);
  }

  private countVote(commentGuid: string, voter: string, direction: 'up' | 'down', change: number) {
    const comment = this.find(commentGuid);
    if (!comment || voter === serviceLocator.session.guid) return;
    const count = `thumbs:${direction}:count` as const;
    runInAction(() => (comment[count] = toCount(comment[count]) + change));
  }

  /** Every listing hears the events of all rooms. */
  private readonly handlers: [event: string, handler: EventHandler][] = [
    ['connect', () => this.catchUp()],
    [
      'comment',
      (_: unknown, author: string, guid: string) =>
        author !== serviceLocator.session.guid && this.read(guid, true),
    ],
    // The member's own replies are among them, and are counted already: only the server knows the sum.
    ['reply', (guid: string) => this.find(guid) && this.read(guid)],
    ['vote', (guid, voter, direction) => this.countVote(guid, voter, direction, 1)],
    ['vote:cancel', (guid, voter, direction) => this.countVote(guid, voter, direction, -1)],
  ];
}

type Named = Pick<CommentModel, '_guid'>;

/** The server sends a guid as text or as a number. */
const isSame = (one: Named) => (other: Named) => String(one._guid) === String(other._guid);

type Aged = CommentModel | CommentRecord;

function timeOf({ time_created }: Aged): number {
  return Number(time_created) || 0;
}

/** Within a second the guids tell, which are given one after the other. */
export function isOlder(one: Aged, other: Aged): boolean {
  return (
    timeOf(one) - timeOf(other) < 0 || (timeOf(one) === timeOf(other) && one._guid < other._guid)
  );
}
