/*
 * Answers requests to talk through `replyToRequest` against the sandbox's server. One test gives
 * two answers in a row and looks at which second answer passes; the other checks that a block
 * reaches the models and the block list.
 */
import { waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UserModel } from '@/models/entities/UserModel';
import { followChanges } from '@/models/entities/viewerChanges';
import { ChatRoomInviteRequestActionEnum as Reply } from '@/network/graphql/enumerations';
import { queryClient } from '@/network/queries/queryClient';
import { sandboxFor } from '../../../testing/sandboxFor';
import { getChatRoomInfoQuery } from '../data/ChatRoomProvider';
import { replyToRequest } from './replyToRequest';

const sandbox = sandboxFor('ada');

test.each([
  [Reply.Accept, Reply.Accept, 'taken'],
  [Reply.Accept, Reply.Reject, 'refused'],
  [Reply.Reject, Reply.Reject, 'taken'],
  [Reply.Reject, Reply.Accept, 'refused'],
  [Reply.Reject, Reply.RejectAndBlock, 'refused'],
])('after %s the answer %s is %s', async (first, second, outcome) => {
  const { chats, members } = sandbox.state;
  const [ada, stranger] = ['ada', 'nightowl'].map((name) => members.lookUp(name)!.guid);
  const room = chats.create(stranger!, [ada!, members.lookUp('linus')!.guid]);
  // Only Ada's own entry in the room is marked as a request, so it is her answer that counts.
  room.members.get(ada!)!.request = true;

  await replyToRequest(room.guid, first);
  // Both ends of the promise become a word, so that one table can expect either. After a refusal,
  // `replyToRequest` looks whether the room is already as wanted: a second Accept finds
  // `isChatRequest` false, a second Reject finds no room. RejectAndBlock is not looked up, and
  // throws.
  const answer = replyToRequest(room.guid, second).then(
    () => 'taken',
    () => 'refused',
  );
  expect(await answer).toBe(outcome);
  expect(room.members.get(ada!)?.request).toBe(first === Reply.Accept ? false : undefined);
});

test('who is blocked with their request is so everywhere', async () => {
  const { chats, members } = sandbox.state;
  const [ada, stranger] = ['ada', 'nightowl'].map((name) => members.lookUp(name)!.guid);
  const room = chats.create(stranger!, [ada!]);
  room.members.get(ada!)!.request = true;
  const channel = UserModel.create({ guid: stranger, blocked: false });
  const unfollow = followChanges(channel);
  // The conversation holds it while it is open.
  await queryClient.fetchQuery({ ...getChatRoomInfoQuery(room.guid), gcTime: Infinity });
  await replyToRequest(room.guid, Reply.RejectAndBlock);
  // `replyToRequest` does not await `showBlock`, so the model may change only after the answer has
  // resolved.
  await waitFor(() => expect(channel.blocked).toBe(true));
  expect(serviceLocator.resolve('blockList').has(stranger!)).toBe(true);
  unfollow();
  queryClient.clear();
});
