/*
 * Builds for each direction an object that reads the session member's vote from the entity,
 * changes the entity's voter list and count in place, and sends the vote. The request is the same
 * for casting and taking back.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { BaseModel } from './BaseModel';
import { toCount } from './toCount';
import type { Changeable } from './viewerChanges';
import { vote, type VoteDirection } from './vote';

/** The viewer's votes for and against an entity. */
export const votes: Record<VoteDirection, Changeable<BaseModel>> = {
  up: createVote('up'),
  down: createVote('down'),
};

function createVote(direction: VoteDirection): Changeable<BaseModel> {
  const voters = `thumbs:${direction}:user_guids` as const;
  const count = `thumbs:${direction}:count` as const;
  const isCast = (entity: Partial<BaseModel>) => {
    const { guid } = serviceLocator.session;
    return guid !== null && (entity[voters]?.includes(guid) ?? false);
  };
  return {
    get: isCast,
    show(entity, isWanted) {
      const { guid } = serviceLocator.session;
      // Showing a state that already holds changes nothing, so a count of 5 becomes 6 once, even
      // if shown twice.
      if (guid === null || isCast(entity) === isWanted) return;
      const others = entity[voters]?.filter((voter) => voter !== guid) ?? [];
      entity[voters] = isWanted ? [guid, ...others] : others;
      entity[count] = toCount(entity[count]) + (isWanted ? 1 : -1);
    },
    send: (entity) => vote(entity.guid, direction, entity.getClientMetadata()),
  };
}
