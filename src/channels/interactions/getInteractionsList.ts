/*
 * Translates a kind of interaction into what a pager needs: the endpoint, the field of the answer
 * that holds the records, the parameters and the function that turns records into models. It sends
 * nothing itself.
 */
import type { PagedSource } from '@/kit/lists/OffsetPager';
import { ActivityModel } from '@/models/entities/ActivityModel';
import type { EntityRecord } from '@/models/entities/records';
import { UserModel } from '@/models/entities/UserModel';
import type { Interaction } from '@/posts/single/pushInteractionsScreen';

const limit = 24;

/**
 * The arrow function passes the record alone; `map` would otherwise also hand its index and the
 * array to `create`.
 */
const toChannels = (records: EntityRecord[]) => records.map((record) => UserModel.create(record));
const toPosts = (records: EntityRecord[]) => records.map((record) => ActivityModel.create(record));
/**
 * A vote wraps the person in `actor`, which is taken out first.
 */
const toVoters = (votes: { actor: EntityRecord }[]) => toChannels(votes.map(({ actor }) => actor));

/** Where the server has the list. */
export function getInteractionsList(
  interaction: Exclude<Interaction, 'channelSubscriptions'>,
  guid: string,
): PagedSource<UserModel | ActivityModel> {
  // There is no default, so under strict null checks TypeScript reports a new kind that has no
  // case here.
  switch (interaction) {
    case 'upVotes':
    case 'downVotes':
      return {
        fetchEndpoint: `api/v3/votes/list/${guid}`,
        endpointData: 'votes',
        params: { limit, direction: interaction === 'upVotes' ? 'up' : 'down' },
        map: toVoters,
      };
    // Shares its endpoint with the quotes; only the parameter that carries the guid tells the two
    // apart.
    case 'revelms':
      return {
        fetchEndpoint: 'api/v3/newsfeed',
        endpointData: 'entities',
        params: { limit, revelm_guid: guid, hide_revelms: false },
        map: toPosts,
      };
    case 'quotes':
      return {
        fetchEndpoint: 'api/v3/newsfeed',
        endpointData: 'entities',
        params: { limit, quote_guid: guid },
        map: toPosts,
      };
    case 'subscribers':
      return {
        fetchEndpoint: `api/v3/subscriptions/graph/${guid}/subscribers`,
        endpointData: 'entities',
        params: { limit },
        offsetField: 'from_timestamp',
        map: toChannels,
      };
    case 'channelSubscribers':
      return {
        fetchEndpoint: `api/v1/subscribe/subscribers/${guid}`,
        endpointData: 'users',
        params: { limit },
        map: toChannels,
      };
    // The guid travels as a parameter here, since the path has no place for it.
    case 'subscribersYouKnow':
      return {
        fetchEndpoint: 'api/v3/subscriptions/relational/also-subscribe-to',
        endpointData: 'users',
        params: { limit, guid },
        offsetPagination: true,
        map: toChannels,
      };
  }
}
