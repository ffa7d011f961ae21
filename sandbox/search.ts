import type { Activity, Guid } from './data/records';
import type { SandboxState } from './state';

/** Finds posts by their words, their tags, or the name of their owner; a tag finds those that carry it. */
export function isAbout({ members }: SandboxState, text: string): (post: Activity) => boolean {
  const wanted = text.trim().toLowerCase();
  return ({ message, title, tags, owner_guid }) =>
    wanted.startsWith('#')
      ? tags.some((tag) => `#${tag.toLowerCase()}` === wanted)
      : [message, title, members.get(owner_guid).username, ...tags].some((words) =>
          words.toLowerCase().includes(wanted),
        );
}

/**
 * The posts that a text finds. Explicit ones come only for the reasons that the viewer wants to see.
 */
export function findPosts(
  state: SandboxState,
  viewer: Guid,
  text: string,
  reasons: readonly number[],
): Activity[] {
  const isWanted = isAbout(state, text);
  return state.posts.feed(
    viewer,
    (post) => isWanted(post) && post.nsfw.every((reason) => reasons.includes(reason)),
  );
}
