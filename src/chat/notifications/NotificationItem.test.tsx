import { NavigationContext } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UserModel } from '@/models/entities/UserModel';
import { sandboxFor } from '../../../testing/sandboxFor';
import { fetchNotificationsPage } from './fetchNotificationsPage';
import { NotificationItem } from './NotificationItem';
import { NotificationModel } from './NotificationModel';
import { NotificationType } from './NotificationType';

jest.mock('@/foundation/config/constants', () => ({
  ...jest.requireActual<object>('@/foundation/config/constants'),
}));
jest.mock('./NotificationContent', () => ({ NotificationContent: () => null }));
jest.mock('./NotificationIcon', () => ({ NotificationIcon: () => null }));

const build = jest.requireMock<Record<string, unknown>>('@/foundation/config/constants');

const sandbox = sandboxFor('ada');
const navigate = jest.fn();
const showSubscribers = jest.fn();
beforeEach(() => jest.clearAllMocks());

const show = (notification: NotificationModel) =>
  render(
    <NavigationContext value={{ navigate } as never}>
      <NotificationItem notification={notification} onShowSubscribers={showSubscribers} />
    </NavigationContext>,
  );

const guidOf = (username: string) => sandbox.state.members.lookUp(username)!.guid;

/** The latest one of the type in the member's list. */
async function find(type: string): Promise<NotificationModel> {
  const all = sandbox.state.notifications.of(serviceLocator.session.guid!);
  const before = all[all.findIndex((each) => each.type === type) - 1];
  const { rows } = await fetchNotificationsPage(before?.guid);
  return rows[0]!;
}

type Params = (notification: NotificationModel) => unknown;

const entity: Params = ({ mappedEntity }) => ({ entity: mappedEntity });
const guid: Params = (notification) => ({ guid: notification.entity?.guid });
const wallet = (currency: string, section: string) => () => ({
  screen: 'Wallet',
  params: { currency, section },
  initial: false,
});
const tokens = wallet('tokens', 'transactions');
const earnings = wallet('usd', 'earnings');

test.each<[type: NotificationType, sentence: string, screen: string, params: Params]>([
  [NotificationType.vote_up, 'Ruth Abrams and 3 others voted up your post', 'Activity', entity],
  [NotificationType.vote_down, 'Cheap Shoes 24 voted down your post', 'Activity', entity],
  [
    NotificationType.comment,
    'Inês Duarte commented on your post',
    'Activity',
    ({ mappedEntity, data }) => ({ entity: mappedEntity, focusedCommentUrn: data!.comment_urn }),
  ],
  [NotificationType.tag, 'Elif Kaya tagged you in their post', 'Activity', entity],
  [
    NotificationType.revelm,
    'Repair Café Northside and Ruth Abrams revelmed your post',
    'Activity',
    entity,
  ],
  [NotificationType.quote, 'Kofi Mensah quoted your post', 'Activity', entity],
  [
    NotificationType.group_queue_add,
    'Repair Café Northside Your post is awaiting approval from the group administrators',
    'Activity',
    entity,
  ],
  [
    NotificationType.group_queue_approve,
    'Repair Café Northside approved your post',
    'Activity',
    entity,
  ],
  [
    NotificationType.group_queue_reject,
    'Repair Café Northside rejected your post',
    'Activity',
    entity,
  ],
  [NotificationType.group_invite, 'Hana Park invited you to join Yarn & Yap', 'GroupView', guid],
  [NotificationType.wire_received, 'Ruth Abrams paid you $5', 'More', tokens],
  [NotificationType.boost_peer_request, 'Sam Whitlock sent you a boost offer', 'Activity', entity],
  [
    NotificationType.boost_peer_accepted,
    'Sam Whitlock accepted your boost offer',
    'Activity',
    entity,
  ],
  [
    NotificationType.boost_peer_rejected,
    'Priya Raman declined your boost offer',
    'Activity',
    entity,
  ],
  [NotificationType.boost_accepted, 'Your Boost is now running', 'SingleBoostConsole', guid],
  [NotificationType.boost_rejected, 'Your Boost was rejected', 'SingleBoostConsole', guid],
  [NotificationType.boost_completed, 'Your Boost is complete', 'SingleBoostConsole', guid],
  [
    NotificationType.token_rewards_summary,
    'You earned 1.25 tokens yesterday. Nice job!',
    'More',
    tokens,
  ],
  [NotificationType.supervelm_created, 'Ruth Abrams sent you a Supervelm offer', 'Supervelm', guid],
  [
    NotificationType.supervelm_declined,
    'Grace Okafor has declined your Supervelm offer',
    'Supervelm',
    guid,
  ],
  [
    NotificationType.supervelm_accepted,
    'Kofi Mensah replied to your Supervelm offer',
    'Activity',
    (notification) => ({ guid: notification.entity?.reply_activity_guid }),
  ],
  [
    NotificationType.supervelm_expired,
    "Don't forget to review Hana Park's Supervelm offer",
    'Supervelm',
    guid,
  ],
  [
    NotificationType.supervelm_expire24h,
    'Linus Berg missed your Supervelm offer',
    'Supervelm',
    guid,
  ],
  [
    NotificationType.affiliate_earnings_deposited,
    'You just earned $3.20 from Velms Affiliate Program',
    'More',
    earnings,
  ],
  [
    NotificationType.referrer_affiliate_earnings_deposited,
    'You just earned $0.80 from Velms Affiliate Program',
    'More',
    earnings,
  ],
  [
    NotificationType.gift_card_recipient_notified,
    'Grace Okafor sent you a gift for Boost',
    'GifCardClaim',
    () => ({ code: 'for-ada' }),
  ],
  [NotificationType.post_subscription, 'Ruth Abrams created a new post', 'Activity', entity],
])('%s reads right and opens its target', async (type, sentence, target, getParams) => {
  const notification = await find(type);
  show(notification);
  fireEvent.press(screen.getByText(sentence));
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(navigate).toHaveBeenCalledWith(target, getParams(notification));
});

test('several subscribers open their list, and one their channel', async () => {
  const notification = await find('subscribe');
  show(notification);
  fireEvent.press(screen.getByText('Yuki Tanabe and Kofi Mensah subscribed to you'));
  expect(showSubscribers).toHaveBeenCalledTimes(1);
  expect(navigate).not.toHaveBeenCalled();

  fireEvent.press(screen.getByText('Kofi Mensah '));
  expect(navigate).toHaveBeenLastCalledWith(
    'Channel',
    expect.objectContaining({ guid: guidOf('kofi') }),
  );
});

const comment = { type: 'comment', guid: '5', urn: 'urn:comment:5', entity_guid: '4' };
const blog = { type: 'object', subtype: 'blog', guid: '6' };

test.each<[what: string, record: object, sentence: string, ...call: unknown[]]>([
  [
    'a vote for a comment',
    { type: 'vote_up', entity: comment },
    'voted up their comment',
    'Activity',
    { guid: '4', focusedCommentUrn: 'urn:comment:5' },
  ],
  [
    'a reply to a comment',
    { type: 'comment', entity: comment, data: { is_reply: true, comment_urn: 'urn:comment:7' } },
    'replied to their comment',
    'Activity',
    { guid: '4', focusedCommentUrn: 'urn:comment:7' },
  ],
  [
    'a blog',
    { type: 'vote_up', entity: blog },
    'voted up their blog',
    'BlogView',
    { blog: expect.objectContaining(blog) as unknown },
  ],
  [
    'a comment on a blog',
    { type: 'comment', entity: blog, data: { comment_urn: 'urn:comment:7' } },
    'commented on their blog',
    'Activity',
    { guid: '6', focusedCommentUrn: 'urn:comment:7' },
  ],
  [
    'a boost beside the feeds',
    { type: 'boost_completed', entity: {}, data: { boost_location: 2 } },
    'Your Boost is complete',
    'BoostConsole',
    { location: 'sidebar' },
  ],
  [
    'a boost that was offered',
    { type: 'boost_peer_request', entity: { guid: '8', entity: { guid: '9', type: 'activity' } } },
    'sent you a boost offer',
    'Activity',
    { entity: expect.objectContaining({ guid: '9' }) as unknown },
  ],
  [
    'some cents',
    { type: 'wire_received', data: { method: 'usd', amount: 49 } },
    'paid you $0.49',
    'More',
    tokens(),
  ],
  [
    'some tokens',
    { type: 'wire_received', data: { method: 'tokens', amount: '2500000000000000000' } },
    'paid you 2.5 tokens',
    'More',
    tokens(),
  ],
  ['a gift without a code', { type: 'gift_card_recipient_notified' }, 'sent you a gift for Boost'],
  ['a group without a name', { type: 'group_invite' }, 'invited you to join group'],
])('%s', (_, record, sentence, ...call) => {
  show(NotificationModel.create(record));
  fireEvent.press(screen.getByText(sentence));
  expect(navigate.mock.calls).toEqual(call.length ? [call] : []);
});

test('members without a name go by their username', () => {
  const [from, other] = ['ada', 'ines'].map((username) =>
    UserModel.create({ username, name: null }),
  );
  const merged = { merged_from: [other], merged_count: 1 };
  show(NotificationModel.create({ type: 'vote_up', from, ...merged }));
  expect(screen.getByText(/^ada and ines voted up/)).toBeVisible();
});

test('each build speaks of its own network, and one from the store opens no cash', async () => {
  const { TENANT, GOOGLE_PLAY_STORE } = build;
  Object.assign(build, { TENANT: 'Oak', GOOGLE_PLAY_STORE: true });
  show(await find('affiliate_earnings_deposited'));
  fireEvent.press(screen.getByText('You just earned $3.20 from Oak Affiliate Program'));
  expect(navigate).not.toHaveBeenCalled();
  Object.assign(build, { TENANT, GOOGLE_PLAY_STORE });
});

test('a type that the app does not know shows nothing', () => {
  show(NotificationModel.create({ type: 'supervelm_declined' }));
  expect(screen.toJSON()).toBeNull();
});
