import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { UserModel } from '@/models/entities/UserModel';

/** Viewers see themselves as they are now: their profile may have changed since the post came. */
export function getCurrentOwner({ ownerObj: owner }: Pick<ActivityModel, 'ownerObj'>): UserModel {
  const me = serviceLocator.session.getUser();
  return me.guid && me.guid === owner.guid ? me : owner;
}
