/*
 * Reads and sets how often the viewer is alerted to another member's posts. The choice is kept in
 * state.postAlerts for each pair of viewer and member, and both resolvers answer through
 * subscriptionOf, so the mutation stores before it answers.
 */
import type { Guid, PostAlerts } from '../data/records';
import type { Asker } from '../graphql';
import type { SandboxState } from '../state';
import { viewerOf } from './viewer';

export function channelResolvers(state: SandboxState) {
  // A pair without an entry counts as 'NEVER'.
  const subscriptionOf = (userGuid: Guid, entityGuid: Guid) => ({
    userGuid,
    entityGuid,
    frequency: state.postAlerts.get(userGuid, entityGuid) ?? 'NEVER',
  });

  return {
    Query: {
      postSubscription({ entityGuid }: { entityGuid: Guid }, asker: Asker) {
        return subscriptionOf(viewerOf(asker), state.members.get(entityGuid).guid);
      },
    },

    Mutation: {
      updatePostSubscription(
        { entityGuid, frequency }: { entityGuid: Guid; frequency: PostAlerts },
        asker: Asker,
      ) {
        const viewer = viewerOf(asker);
        state.postAlerts.set(viewer, state.members.get(entityGuid).guid, frequency);
        return subscriptionOf(viewer, entityGuid);
      },
    },
  };
}
