/*
 * Runs the comment requests against the sandbox server and checks both what was sent and what came
 * back. A thread three levels deep gives each case a comment to focus on, and the last recorded
 * request shows which cursors were derived from it. The other tests cover the stored copy that
 * stands in for a dropped connection, and the lookup of a single comment.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';

import { urnOf } from '../../../sandbox/state/Comments';
import { addMember, addPosts } from '../../../testing/addPosts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { getComment, getComments, type CommentPageQuery } from './commentsApi';

const sandbox = sandboxFor();
// On level 2 markFocus has no ancestor path to compare with and logs an error, which would clutter
// the output.
jest.spyOn(serviceLocator.log, 'error').mockImplementation();

/** A comment, a reply to it and a reply to that, each after another of its level. */
function makeThread() {
  const member = addMember(sandbox.state);
  const [entityGuid = ''] = addPosts(sandbox.state, 1, member);
  // Posts twice and returns the second, so the comment under test is not the first of its listing.
  const say = (path: string) => {
    const post = () =>
      sandbox.state.comments.post(member, entityGuid, path, { description: `in ${path}` });
    post();
    return post();
  };
  const top = say('0:0:0');
  const reply = say(`${top._guid}:0:0`);
  const answer = say(`${top._guid}:${reply._guid}:0`);
  return { entityGuid, top, reply, answer };
}

function lastQuery() {
  const query = sandbox.requests.at(-1)?.query as Record<string, string>;
  return [query['focused_urn'], query['load-previous'], query['load-next']];
}

/**
 * Indexed by level: the listing of the post, that of the top comment, and that of the reply.
 */
const paths = ({ top, reply }: ReturnType<typeof makeThread>) => [
  '0:0:0',
  `${top._guid}:0:0`,
  `${top._guid}:${reply._guid}:0`,
];

// With the focus on the answer and level 1, the listing is that of the top comment; the cursor is
// the reply's guid, and the reply is marked expanded because its child_path leads to the answer.
test.each([
  { focus: 'top', level: 0, cursor: 'top', focused: 'top', expanded: undefined },
  { focus: 'reply', level: 0, cursor: 'top', focused: undefined, expanded: 'top' },
  { focus: 'reply', level: 1, cursor: 'reply', focused: 'reply', expanded: undefined },
  { focus: 'answer', level: 0, cursor: 'top', focused: undefined, expanded: 'top' },
  { focus: 'answer', level: 1, cursor: 'reply', focused: undefined, expanded: 'reply' },
  { focus: 'answer', level: 2, cursor: 'answer', focused: 'answer', expanded: undefined },
] as const)('a reader who has come for the $focus, on level $level', async (expected) => {
  const thread = makeThread();
  const focusedUrn = urnOf(thread[expected.focus]);
  const ask = (urn: string, query?: Partial<CommentPageQuery>) =>
    getComments({
      entityGuid: thread.entityGuid,
      parentPath: paths(thread)[expected.level]!,
      level: expected.level,
      limit: 12,
      focusedUrn: urn,
      ...query,
    });
  const guidOf = (name?: 'top' | 'reply' | 'answer') => name && thread[name]._guid;

  const { comments } = await ask(focusedUrn);
  expect(lastQuery()).toEqual([focusedUrn, 'null', guidOf(expected.cursor)]);
  expect(comments?.find(({ focused }) => focused)?._guid).toBe(guidOf(expected.focused));
  expect(comments?.find(({ expanded }) => expanded)?._guid).toBe(guidOf(expected.expanded));

  // A second thread has another post, so the urn does not match entityGuid and neither focus nor
  // cursor is sent.
  await ask(urnOf(makeThread().top));
  expect(lastQuery()).toEqual(['null', 'null', 'null']);
  // An explicit cursor beats the focus, or paging would keep returning to the focused comment.
  await ask(focusedUrn, { earlierThan: thread.top._guid });
  expect(lastQuery()).toEqual(['null', thread.top._guid, 'null']);
});

test('pages that were read are there without the server, and others are not', async () => {
  const { entityGuid } = makeThread();
  const query = { entityGuid, parentPath: '0:0:0', level: 0, limit: 12 };
  const page = await getComments(query);
  sandbox.faults.add({ path: 'api/v2/comments/*', drop: true });
  const copy = await getComments(query);
  expect(copy.comments?.map(({ guid }) => guid)).toEqual(page.comments?.map(({ guid }) => guid));
  // The cursor is part of the storage key, so no copy is found and the network failure comes
  // through.
  await expect(getComments({ ...query, earlierThan: '1' })).rejects.toThrow();
});

test('a comment that the server does not have is null, not another', async () => {
  const { entityGuid, top, reply } = makeThread();
  expect(await getComment(entityGuid, top._guid, '0:0:0')).toMatchObject({ guid: top.guid });
  expect(await getComment(entityGuid, reply._guid, '0:0:0')).toBeNull();
});
