import type { RouteProp } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';

import type { ActivityModel } from '@/models/entities/ActivityModel';

import type { CommentModel } from './CommentModel';
import type { CommentsStore } from './CommentsStore';

/** The screens inside the sheet of comments. The rest of the app cannot reach them. */
export type CommentRoutes = {
  /** `title` takes the place of "Comments". */
  Comments: { title?: string } | undefined;
  ReplyComment: {
    /** Whose replies are shown. */
    comment: CommentModel;
    entity: ActivityModel;
    /** With the field to write in. */
    open?: boolean;
    /** The reply, or the reply to one, that the reader has come for. */
    focusedCommentUrn?: string;
    /** Of the sheet; the sheet gives it to each of these screens. */
    parentCommentsStore?: CommentsStore;
  };
};

/** Leads from level to level. Whatever leaves the sheet goes through the app's own navigation. */
export type CommentNavigation = StackNavigationProp<CommentRoutes>;

export type CommentRoute<Name extends keyof CommentRoutes> = RouteProp<CommentRoutes, Name>;
