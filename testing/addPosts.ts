import { SAMPLE_PASSWORD } from '../sandbox/data/members';
import type { Guid } from '../sandbox/data/records';
import type { SandboxState } from '../sandbox/state';
import { blankPost } from '../sandbox/state/Posts';

/** Somebody who was not there before. */
export function addMember({ members }: SandboxState): Guid {
  const username = `member${members.all().length}`;
  const email = `${username}@example.com`;
  return members.register({ username, email, password: SAMPLE_PASSWORD }).guid;
}

/** Recent posts of the members in turn. Answers their guids, the newest first, as feeds show them. */
export function addPosts(state: SandboxState, count: number, ...owners: Guid[]): Guid[] {
  const first = state.now() - 2 * count;
  return Array.from({ length: count }, (_, index) => {
    const owner = owners[index % owners.length] ?? '';
    const post = blankPost(state.newGuid(), owner, first + index);
    return state.posts.add({ ...post, message: `Post ${index}` }).guid;
  }).reverse();
}
