import { ActivityModel } from '@/models/entities/ActivityModel';
import { observeFields } from '@/models/entities/observeFields';

import { getComment, type CommentRecord } from './commentsApi';

/** What a member says about a post or a blog, or answers to another comment. */
export class CommentModel extends ActivityModel {
  /** Names the comment in urns and live events. Everything else goes by `guid`. */
  _guid = '';
  override custom_type: ActivityModel['custom_type'] = '';
  /** The comments that it answers, from the top; "0" where there is none. */
  parent_guid_l1?: string;
  parent_guid_l2?: string;
  /** Where its replies are listed. */
  child_path?: string;
  can_reply?: boolean;
  /** The server lists it, but only for those who ask for spam. */
  spam?: boolean;
  parent: object | null = null;

  /** The reader has come for this comment. */
  focused?: boolean;
  /** The reader has come for one of its replies. */
  expanded = false;

  replies_count!: number;
  attachment_guid!: string;

  override async fetchRecord(): Promise<CommentRecord> {
    const { entity_guid, _guid, parent_guid_l1 = '0', parent_guid_l2 = '0' } = this;
    const listing = `${parent_guid_l1}:${parent_guid_l2}:0`;
    const record = await getComment(entity_guid, _guid, listing);
    if (!record) throw new Error('Not found');
    return record;
  }

  increaseReply(): void {
    this.replies_count += 1;
  }

  decreaseReply(): void {
    this.replies_count = Math.max(0, this.replies_count - 1);
  }
}

observeFields(CommentModel, { replies_count: 0, attachment_guid: '', description: undefined });
