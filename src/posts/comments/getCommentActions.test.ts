/*
 * Checks which actions a viewer is offered for a comment, by role and by the state of the comment,
 * and what copying puts on the clipboard. Each case builds a store, a comment and perhaps a group
 * around one shared viewer, then compares the titles as a single string, so their order counts as
 * well.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { GroupModel } from '@/models/entities/GroupModel';
import { UserModel } from '@/models/entities/UserModel';
import { setClipboard } from '@/platform/clipboard';
import '@/registerServices';

import { CommentModel } from './CommentModel';
import type { CommentsStore } from './CommentsStore';
import { getCommentActions } from './getCommentActions';

jest.mock('@/platform/clipboard');

const viewer = UserModel.create({ guid: 'viewer' });
// Ownership and the administrator check both go by this viewer instead of a real session.
serviceLocator.register('session', () => ({ guid: viewer.guid, getUser: () => viewer }) as never);

/**
 * A flag that is left out counts as false; without a group the comment is shown outside of one.
 */
interface Case {
  isAuthor?: boolean;
  isHost?: boolean;
  isAdmin?: boolean;
  group?: object;
  isReply?: boolean;
  isClosed?: boolean;
  comment?: object;
  expected: string;
}

test.each<[string, Case]>([
  ['the author', { isAuthor: true, expected: 'Translate, Edit, Delete, Mark as explicit' }],
  [
    'the author in their own thread',
    {
      isAuthor: true,
      isHost: true,
      comment: { pinned: true, mature: true },
      expected: 'Translate, Unpin, Edit, Delete, Remove explicit',
    },
  ],
  ['the owner of the post', { isHost: true, expected: 'Translate, Pin, Delete, Report, Copy' }],
  [
    'the owner of the post, among replies',
    { isHost: true, isReply: true, expected: 'Translate, Delete, Report, Copy' },
  ],
  [
    'an administrator',
    { isAdmin: true, expected: 'Translate, Delete, Mark as explicit, Report, Copy' },
  ],
  [
    'a moderator of the group',
    { group: { 'is:moderator': true }, expected: 'Translate, Delete, Report, Copy' },
  ],
  ['a member of the group', { group: {}, expected: 'Translate, Report, Copy' }],
  ['anybody else', { expected: 'Translate, Report, Copy' }],
  ['anybody else, of a picture alone', { comment: { description: '' }, expected: 'Report' }],
  ['anybody else, of what is covered', { comment: { mature: true }, expected: 'Report' }],
  [
    'the author, once comments are closed',
    { isAuthor: true, isClosed: true, expected: 'Translate, Delete, Mark as explicit' },
  ],
])('%s', (_, { isAuthor, isHost, isAdmin = false, group, isReply, isClosed, ...rest }) => {
  const owner = (isViewer = false) => ({ ownerObj: { guid: isViewer ? viewer.guid : 'other' } });
  // The viewer is shared by the cases, so the flag is set each time, or an administrator would
  // carry over into the next case.
  viewer.is_admin = isAdmin;
  const store = {
    entity: ActivityModel.create({ ...owner(isHost), allow_comments: !isClosed }),
    parent: isReply ? CommentModel.create({}) : null,
  } as CommentsStore;
  // The fields of the case come last, so an empty description replaces the default words and takes
  // Translate and Copy away.
  const record = { description: 'Words', ...owner(isAuthor), ...rest.comment };
  const actions = getCommentActions(CommentModel.create(record), {
    store,
    group: group && GroupModel.create(group),
    onTranslate: jest.fn(),
  });
  expect(actions.map(({ title }) => title).join(', ')).toBe(rest.expected);
});

test('what is copied is what the author wrote', () => {
  const comment = CommentModel.create({ title: 'A page', description: 'See &amp; hear' });
  const store = { entity: ActivityModel.create({}) } as CommentsStore;
  const actions = getCommentActions(comment, { store, onTranslate: jest.fn() });
  // Nothing is awaited, so the text has to reach the clipboard within the press itself. Were Copy
  // not offered, the expectation after it would fail.
  void actions.find(({ title }) => title === 'Copy')?.onPress();
  expect(setClipboard).toHaveBeenCalledWith('See & hear');
});
