/*
 * Draws the channel and group components in labelled Specimen blocks, fed with fixed sample
 * records. The records are turned into models once, when the module loads, and the blocks map over
 * those same instances. A change that one component makes to a channel model is therefore made to
 * the object the other blocks hold too, and it outlasts a remount of the page. The member's own
 * channel comes ready-made from sampleServices.
 */
import { GroupModel } from '@/models/entities/GroupModel';
import { UserModel } from '@/models/entities/UserModel';

import { ChannelListItem } from '../channels/ChannelListItem';
import { ChannelListItemPlaceholder } from '../channels/ChannelListItemPlaceholder';
import { ChannelRecommendationItem } from '../channels/ChannelRecommendationItem';
import { MutualSubscribers } from '../channels/MutualSubscribers';
import { Subscribe } from '../channels/Subscribe';
import { GroupListItem } from '../groups/GroupListItem';
import { Icon } from '../icons/Icon';
import { Row } from '../layout/Row';
import { Spacer } from '../layout/Spacer';
import { sampleMember } from './sampleServices';
import { Specimen } from './Specimen';

/**
 * Joined without a line break, so any wrapping seen on the page comes from the component. The
 * channel record below takes it as briefdescription and the group record as brief_description; the
 * two spellings are not interchangeable.
 */
const LONG_TEXT =
  'Writes about engines, the numbers in them and the people who keep both of them running, ' +
  'with a drawing on Sundays and an answer to every question that comes in by Friday.';

/**
 * The order matters. The Subscribe block takes slice(0, 2), which gives guid 2 (not subscribed)
 * and guid 3 (subscribed) and leaves out the long record, and the block labels name the cases in
 * this order. A record put in front would shift both. The guids also serve as React keys, so they
 * have to differ.
 */
const channels = UserModel.createMany([
  { guid: '2', username: 'grace', name: 'Grace Hopper', subscribed: false, boosted: true },
  { guid: '3', username: 'linus', name: 'Linus Torvalds', subscribed: true },
  {
    guid: '4',
    username: 'a_very_long_username_that_does_not_fit',
    name: 'Somebody whose name is too long for one line of a phone',
    briefdescription: LONG_TEXT,
  },
]);

/**
 * The index supplies the guid, from group-0 for the first record to group-3 for the last, and
 * these become the list keys. The record is spread after the guid, so a record with a guid of its
 * own would replace the generated one. The order follows the block label: to join, joined,
 * invited, awaiting.
 */
const groups = [
  { name: 'Book club', membership: 2, 'members:count': 1250 },
  { name: 'Night sky', membership: 2, 'members:count': 48, 'is:member': true, boosted: true },
  { name: 'Sailors', membership: 0, 'members:count': 7, 'is:invited': true },
  {
    name: 'A group whose name is too long for one line of a phone',
    membership: 0,
    'members:count': 1,
    'is:awaiting': true,
    brief_description: LONG_TEXT,
  },
].map((record, index) => GroupModel.create({ guid: `group-${index}`, ...record }));

export function ChannelsPage() {
  // Each Subscribe row hands one channel to three buttons, full, mini and disabled, so they can be
  // compared in the same state.
  return (
    <>
      <Specimen name="ChannelListItem: own channel, not subscribed, subscribed, long names, loading">
        <ChannelListItem channel={sampleMember} />
        {channels.map((channel) => (
          <ChannelListItem key={channel.guid} channel={channel} />
        ))}
        <ChannelListItem
          borderless
          channel={sampleMember}
          renderRight={() => <Icon name="chevron-right" />}
        />
        <ChannelListItemPlaceholder />
      </Specimen>
      <Specimen name="Subscribe">
        {channels.slice(0, 2).map((channel) => (
          <Row key={channel.guid} bottom="M">
            <Subscribe channel={channel} />
            <Spacer left="M">
              <Subscribe channel={channel} mini />
            </Spacer>
            <Spacer left="M">
              <Subscribe channel={channel} disabled />
            </Spacer>
          </Row>
        ))}
      </Specimen>
      <Specimen name="ChannelRecommendationItem: boosted, plain, with a long text">
        {channels.map((channel) => (
          <ChannelRecommendationItem key={channel.guid} channel={channel} />
        ))}
      </Specimen>
      <Specimen name="MutualSubscribers, with and without pictures">
        <MutualSubscribers channel={sampleMember} />
        <MutualSubscribers avatars={false} channel={sampleMember} language="follow" />
      </Specimen>
      <Specimen name="GroupListItem: to join, joined, invited, awaiting">
        {groups.map((group) => (
          <GroupListItem key={group.guid} group={group} />
        ))}
      </Specimen>
    </>
  );
}
