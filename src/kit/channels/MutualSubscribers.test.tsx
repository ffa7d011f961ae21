/*
 * Draws MutualSubscribers from a stubbed API reply and checks the sentence that its names,
 * separators and tail add up to. The cases cover fewer subscribers than the limit, just as many,
 * and more, in both wordings.
 */
import { render, screen } from '@testing-library/react-native';

import '@/registerServices';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UserModel } from '@/models/entities/UserModel';

import { MutualSubscribers, type MutualSubscribersProps } from './MutualSubscribers';

// Without avatars the component draws this icon, which is no part of the sentence.
jest.mock('../icons/IconNext', () => ({ IconNext: () => null }));

const users = ['a', 'b', 'c', 'd', 'e'].map((username) => ({ guid: username, username }));
const channel = UserModel.create({ guid: '1', name: 'N' });

test.each<[count: number, sentence: string, props?: Partial<MutualSubscribersProps>]>([
  [1, '@a is subscribed'],
  [2, '@a and @b are subscribed'],
  [3, '@a, @b, and @c are subscribed'],
  [5, '@a, @b, @c and 2 others are subscribed'],
  [4, '@a, @b and 2 others follow N', { language: 'follow', limit: 2 }],
  [1, '@a follows N', { language: 'follow', limit: 2 }],
])('%d known subscribers', async (count, sentence, props = {}) => {
  const reply = { count, users: users.slice(0, count) };
  // Any GET gets this reply, so the cases differ only in the count, the users and the props.
  jest.spyOn(serviceLocator.api, 'get').mockResolvedValue(reply);
  render(<MutualSubscribers avatars={false} channel={channel} {...props} />);
  // The first draw is empty as the reply is still to come, so the text has to be waited for.
  expect(await screen.findByText(sentence)).toBeTruthy();
});
