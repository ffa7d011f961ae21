import { omit } from 'es-toolkit/object/omit';

import type { LogService } from '@/foundation/log/LogService';
import { RecentKeys } from '@/foundation/storages/RecentKeys';
import { perAccount } from '@/network/sessions/accountBoundary';

/** What a page of comments was asked for with. */
export interface CommentPageRequest {
  /** The post that the comments are about. */
  entityGuid: string;
  /** The level of the thread: "0:0:0" for the top. */
  parentPath: string;
  /** Towards the start of the thread. */
  isEarlier?: boolean;
  /** Where the page begins, if it is not the first. */
  cursor?: string | null;
  /** The comment that the reader has come for. */
  focusedUrn?: string | null;
}

export interface CommentPage {
  comments?: { guid?: string; [field: string]: unknown }[];
  status?: string;
  [field: string]: unknown;
}

const MOST_PAGES = 200;
const MOST_DELETED = 200;

/** The comments that the account has read last, for when the server cannot be reached. */
export class CommentStorageService {
  private readonly held = perAccount(
    ({ userCache }) =>
      userCache && {
        store: userCache,
        pages: new RecentKeys(userCache, 'comm', MOST_PAGES, (key) => userCache.delete(key)),
        deleted: new RecentKeys(userCache, 'deletedComments', MOST_DELETED, () => {}),
      },
  );

  constructor(private readonly log: Pick<LogService, 'exception'>) {}

  read(request: CommentPageRequest): CommentPage | undefined {
    try {
      const held = this.held();
      const page = held?.store.getObject<CommentPage>(keyOf(request));
      const comments = page?.comments?.filter(({ guid = '' }) => !held?.deleted.has(guid));
      return page && { ...page, comments };
    } catch (failure) {
      this.log.exception('[CommentStorageService]', failure);
      return undefined;
    }
  }

  /** A deleted comment does not come back with a page that was stored before. */
  forget(guid: string): void {
    this.held()?.deleted.add(guid);
  }

  write(request: CommentPageRequest, { status: _, ...page }: CommentPage): void {
    const key = keyOf(request);
    const comments = page.comments?.map((comment) => omit(comment, ['luid', 'body']));
    try {
      this.held()?.store.setObject(key, { ...page, comments });
      this.held()?.pages.add(key);
    } catch (failure) {
      this.log.exception('[CommentStorageService]', failure);
    }
  }
}

function keyOf(request: CommentPageRequest): string {
  const { entityGuid, parentPath, isEarlier, cursor, focusedUrn } = request;
  const direction = isEarlier ? '0' : '1';
  return ['comm', entityGuid, parentPath, cursor || 'null', focusedUrn ?? '', direction].join(':');
}
