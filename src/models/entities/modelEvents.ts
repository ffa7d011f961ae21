import type { ActivityModel } from './ActivityModel';
import type { BaseModel } from './BaseModel';
import type { GroupModel } from './GroupModel';
import type { UserModel } from './UserModel';

/** What models tell lists and screens that may hold the same entity. */
export interface ModelEvents {
  toggleSubscription: (change: { user: UserModel; shouldUpdateFeed: boolean }) => void;
  /** The viewer has deleted or hidden it, and the server has not answered yet. */
  leaving: (post: ActivityModel) => void;
  deleteEntity: (post: ActivityModel) => void;
  /** The viewer has taken their repost of the post back. */
  deleteRevelm: (post: ActivityModel) => void;
  hideEntity: (post: ActivityModel) => void;
  joinedGroup: (group: GroupModel) => void;
  leavedGroup: (group: GroupModel) => void;
  /** The viewer has paid for a membership of the channel. */
  joinedMembership: (channel: UserModel) => void;
  newPost: (post: ActivityModel) => void;
  edited: (post: ActivityModel) => void;
  /** The viewer has paid for a boost of it. */
  newBoost: (entity: BaseModel) => void;
}
