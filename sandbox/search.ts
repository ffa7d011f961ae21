import type { Activity, Guid } from './data/records';
import type { SandboxState } from './state';

/**
 * The posts that a text finds: by their words, their tags, or the name of their owner; a tag finds those
 * that carry it. Explicit ones come only for the reasons that the viewer wants to see.
 */
export function findPosts(
  { posts, members }: SandboxState,
  viewer: Guid,
  text: string,
  reasons: readonly number[],
): Activity[] {
  const wanted = text.trim().toLowerCase();
  const isWanted = ({ message, title, tags, owner_guid }: Activity) =>
    wanted.startsWith('#')
      ? tags.some((tag) => `#${tag.toLowerCase()}` === wanted)
      : [message, title, members.get(owner_guid).username, ...tags].some((words) =>
          words.toLowerCase().includes(wanted),
        );
  return posts.feed(
    viewer,
    (post) => isWanted(post) && post.nsfw.every((reason) => reasons.includes(reason)),
  );
}
