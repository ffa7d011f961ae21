/*
 * Lets a logged-in member pin or unpin a comment; the state gets the viewer's guid along with it,
 * and true follows unless something throws.
 */
import type { Guid } from '../data/records';
import type { Asker } from '../graphql';
import type { SandboxState } from '../state';
import { viewerOf } from './viewer';

export function postResolvers(state: SandboxState) {
  return {
    Mutation: {
      commentPinnedState(
        { commentGuid, pinned }: { commentGuid: Guid; pinned: boolean },
        asker: Asker,
      ) {
        state.comments.pin(viewerOf(asker), commentGuid, pinned);
        return true;
      },
    },
  };
}
