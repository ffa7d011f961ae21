import type { ApiService } from '@/network/rest/ApiService';
import { path } from '@/network/rest/path';

export interface Hashtag {
  value: string;
  /** The member follows it. */
  selected: boolean;
}

export class HashtagService {
  /** The most that a post may carry. */
  readonly maxHashtags = 5;

  constructor(private readonly api: ApiService) {}

  async getSuggested(): Promise<Hashtag[]> {
    const { tags } = await this.api.get<{ tags: Hashtag[] }>('api/v2/hashtags/suggested', {
      limit: 24,
    });
    return tags;
  }

  add(tag: string): Promise<unknown> {
    return this.api.post(path`api/v2/hashtags/user/${tag}`);
  }

  delete(tag: string): Promise<unknown> {
    return this.api.delete(path`api/v2/hashtags/user/${tag}`);
  }

  /** The tags that are written in a text, without their "#". */
  slice(text: string): string[] {
    return Array.from(text.matchAll(/(?<!\S)#([a-z\d]+)/gi), ([, tag = '']) => tag);
  }
}
