/*
 * Asks the server for pages of twelve blogs or for a single one; the filter "suggested" has its
 * own endpoint, any other becomes part of the path.
 */
import type { ApiService } from '@/network/rest/ApiService';
import { path } from '@/network/rest/path';
import type { EntityRecord } from '../entities/records';
import { listPage, type ListPage, type ListReply } from './listPage';

export class BlogsService {
  constructor(private readonly api: ApiService) {}

  async loadList(filter: string, offset: string): Promise<ListPage> {
    const reply = await this.api.get<ListReply>(
      filter === 'suggested' ? 'api/v2/entities/suggested/blogs' : path`api/v1/blog/${filter}`,
      { limit: 12, offset },
    );
    // The empty mark is only a default: a `load-next` in the reply overwrites it.
    return listPage({ 'load-next': '', ...reply }, 'entities');
  }

  loadEntity(guid: string): Promise<{ blog: EntityRecord }> {
    return this.api.get(path`api/v1/blog/${guid}`);
  }
}
