import { waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import type { Sandbox } from '../../../sandbox/server';
import type { Guid } from '../../../sandbox/data/records';
import { addPosts } from '../../../testing/addPosts';
import { collectToasts } from '../../../testing/collectToasts';
import { screens, signIn } from '../../../testing/signIn';
import { startSandbox } from '../../../testing/startSandbox';
import { CommentModel } from './CommentModel';
import { CommentsStore } from './CommentsStore';

const toasts = collectToasts();

let sandbox: Sandbox;
const { socket } = serviceLocator;

beforeAll(async () => {
  sandbox = await startSandbox();
  socket.init();
  await signIn();
  await waitFor(() => expect(socket.socket?.connected).toBe(true));
});
afterAll(async () => {
  socket.disconnect();
  await sandbox.close();
});
afterEach(() => {
  sandbox.faults.clear();
  open.splice(0).forEach((store) => store.release());
  screens.getCurrentState.mockReset();
});

const guidOf = (username: string) => sandbox.state.members.lookUp(username)!.guid;
const open: CommentsStore[] = [];

/** A thread of its own for each test, with comments named 1, 2, 3 ... by their age. */
function startThread(count = 0) {
  const [guid] = addPosts(sandbox.state, 1, guidOf('ada')) as [Guid];
  const entity = ActivityModel.create({ guid, 'comments:count': count });
  const say = (description: string, username = 'linus', parentPath = '0:0:0') =>
    sandbox.state.comments.post(guidOf(username), guid, parentPath, { description });
  const start = sandbox.state.now() - count;
  const comments = Array.from({ length: count }, (_, index) =>
    Object.assign(say(`${index + 1}`), { time_created: start + index }),
  );
  const openStore = (parent?: CommentModel) => {
    const store = new CommentsStore(entity);
    open.push(store);
    if (parent) store.setParent(parent);
    return store;
  };
  return { guid, entity, say, comments, openStore };
}

const textsOf = ({ comments }: CommentsStore) => comments.map(({ description }) => description);
const range = (from: number, to: number) =>
  Array.from({ length: from - to + 1 }, (_, index) => `${from - index}`);

/** Everything that the server has sent so far has arrived, once it answers the client's last question. */
async function settle(): Promise<void> {
  await waitFor(() => expect(socket.socket?.connected).toBe(true), { timeout: 5000 });
  await new Promise<void>((resolve) => {
    socket.socket?.once('chat_rooms', () => resolve());
    socket.emit('chat_refresh_rooms');
  });
}

test('pages of a thread', async () => {
  const store = startThread(30).openStore();
  await store.loadComments();
  expect(textsOf(store)).toEqual(range(30, 19));
  await Promise.all([store.loadComments(), store.loadComments(), store.loadComments(false)]);
  await store.loadComments();
  await store.loadComments();
  expect(textsOf(store)).toEqual(range(30, 1));
});

test('what others do', async () => {
  const { openStore, say, entity, guid } = startThread(2);
  const store = openStore();
  await store.loadComments();
  await settle();
  const comment = say('3');
  await waitFor(() => expect(textsOf(store)).toEqual(range(3, 1)));
  expect(entity['comments:count']).toBe(3);
  sandbox.state.vote(guidOf('linus'), comment.guid, 'up');
  await waitFor(() => expect(store.comments[0]?.['thumbs:up:count']).toBe(1));
  expect(guid).toBeTruthy();
});
