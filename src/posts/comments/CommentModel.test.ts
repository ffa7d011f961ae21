/*
 * Votes on a comment while the sandbox server loses its answer, then checks that the model and the
 * server both hold exactly one up vote. It runs at three depths because the path that
 * CommentModel.fetchRecord builds from the parents differs with each.
 */
import { childPathOf } from '../../../sandbox/state/Comments';
import { addPosts } from '../../../testing/addPosts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { CommentModel } from './CommentModel';
import { getComments } from './commentsApi';

const sandbox = sandboxFor();

test.each([0, 1, 2])('a vote whose answer was lost is found again on level %i', async (level) => {
  const { members, comments } = sandbox.state;
  const linus = members.lookUp('linus')!.guid;
  const [entityGuid = ''] = addPosts(sandbox.state, 1, linus);
  let parentPath = '0:0:0';
  // Level 0 skips the loop; level 2 posts two parents, one under the other.
  for (let parents = 0; parents < level; parents += 1) {
    parentPath = childPathOf(
      comments.post(linus, entityGuid, parentPath, { description: 'Soup?' }),
    );
  }
  comments.post(linus, entityGuid, parentPath, { description: 'Soup!' });
  const page = await getComments({ entityGuid, parentPath, level, limit: 1 });
  const [comment] = CommentModel.createMany(page.comments);

  sandbox.faults.add({ path: 'api/v1/votes/*', loseAnswer: true, times: 1 });
  await comment?.toggleVote('up');
  expect(comment).toMatchObject({ votedUp: true, 'thumbs:up:count': 1 });
  expect(comments.get(comment!.guid).votes.up).toHaveLength(1);
});
