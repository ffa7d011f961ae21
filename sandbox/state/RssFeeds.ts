/*
 * Keeps the outside feeds that members have registered, all in one table, with each row tied to
 * its owner. Adding one checks the address and refuses a repeat; refreshing and removing go
 * through getOwn, which answers 404 for an unknown feed and 403 for somebody else's.
 */
import type { Guid, Seconds } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from './Refusal';
import { Table } from './Table';

export interface RssFeed {
  guid: Guid;
  owner_guid: Guid;
  title: string;
  url: string;
  time_created: Seconds;
  /** Null until the server has read it. */
  fetched: Seconds | null;
}

/** Feeds of outside sites whose links the server posts for a member. */
export class RssFeeds extends Table<RssFeed> {
  constructor(private readonly state: SandboxState) {
    super('Feed');
  }

  of(viewer: Guid): RssFeed[] {
    return this.all().filter(({ owner_guid }) => owner_guid === viewer);
  }

  create(viewer: Guid, url: string): RssFeed {
    // Parsing alone would also accept "mailto:ann", so the scheme is tested too. Passing this
    // check also means that new URL below cannot throw.
    if (!URL.canParse(url) || !/^https?:/i.test(url)) {
      throw new Refusal(400, 'Please enter a valid URL');
    }
    // Compares the exact text and only within the viewer's own feeds; two members may add the same
    // address.
    if (this.of(viewer).some((feed) => feed.url === url)) {
      throw new Refusal(400, 'You have already added this feed');
    }
    return this.add({
      guid: this.state.newGuid(),
      owner_guid: viewer,
      title: new URL(url).hostname,
      url,
      time_created: this.state.now(),
      fetched: null,
    });
  }

  refresh(viewer: Guid, guid: Guid): RssFeed {
    return Object.assign(this.getOwn(viewer, guid), { fetched: this.state.now() });
  }

  remove(viewer: Guid, guid: Guid): void {
    this.rows.delete(this.getOwn(viewer, guid).guid);
  }

  private getOwn(viewer: Guid, guid: Guid): RssFeed {
    const feed = this.get(guid);
    if (feed.owner_guid !== viewer) throw new Refusal(403, 'This is not your feed');
    return feed;
  }
}
