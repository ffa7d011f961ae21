/*
 * Checks that the blocked page keeps its channel up to date when the block is lifted from another
 * place.
 */
import { render, waitFor } from '@testing-library/react-native';

import { UserModel } from '@/models/entities/UserModel';
import { addMember } from '../../../testing/addPosts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { BlockedChannel } from './BlockedChannel';

const sandbox = sandboxFor('ada');

test('a channel that is unblocked elsewhere is open here too', async () => {
  const record = { guid: addMember(sandbox.state), username: 'noisy', blocked: true };
  const channel = UserModel.create(record);
  render(<BlockedChannel channel={channel} />);
  // Goes through a separate `create` for the same guid, so the rendered `channel` is not told
  // directly.
  void UserModel.create(record).toggleBlock(false);
  await waitFor(() => expect(channel.blocked).toBe(false));
});
