import { decodeText } from '@/foundation/text/decodeText';
import type { AppNavigation } from '@/frame/navigation/routes';
import { capitalizeFirst } from '@/kit/layout/capitalizeFirst';
import { GroupModel } from '@/models/entities/GroupModel';
import type { EntityRecord } from '@/models/entities/records';

/** A post, a channel or a group, as the server sends it. */
export interface ContentRecord extends EntityRecord {
  title?: string;
  message?: string;
  username?: string;
  name?: string;
  briefdescription?: string;
  ownerObj?: { username?: string } | null;
}

interface ContentDescription {
  title: string;
  subtitle: string;
  /** Nothing for what has no screen. */
  open?: (navigation: AppNavigation) => void;
}

const POSTS = new Set(['activity', 'revelm', 'image', 'video', 'blog']);

/** A post may have many lines, most of them short. */
const toLine = (text: string) => decodeText(text).replace(/\s+/g, ' ').trim();

/** What a list says of something that members look at, and the way to it. */
export function describeContent(entity: ContentRecord): ContentDescription {
  if (entity.type === 'group') {
    return {
      title: entity.name ?? '',
      subtitle: toLine(entity.briefdescription ?? ''),
      open: (navigation) =>
        navigation.push('GroupView', { group: GroupModel.checkOrCreate(entity) }),
    };
  }
  const isChannel = entity.type === 'user';
  // A picture or a blog of its own is an "object"; what it is then stands beside that.
  const kind = (entity.type === 'object' && entity.subtype) || entity.type || '';
  const what = isChannel ? 'Channel' : kind === 'activity' ? 'Post' : capitalizeFirst(kind);
  const username = isChannel ? entity.username : entity.ownerObj?.username;
  const fallback = username ? `@${username}'s ${what}` : what;
  return {
    title: toLine(entity.title || entity.message || fallback),
    subtitle: username ? `@${username}` : '',
    open: isChannel
      ? (navigation) => navigation.push('Channel', { entity })
      : POSTS.has(kind)
        ? (navigation) => navigation.push('Activity', { entity })
        : undefined,
  };
}
