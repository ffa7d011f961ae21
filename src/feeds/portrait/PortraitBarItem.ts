import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { UserModel } from '@/models/entities/UserModel';
import { prefetchImages } from '@/platform/imageCache';

/** The viewer has deleted or hidden the moment, or blocked its owner, since it was loaded. */
export function isGone({ is_leaving, owner_guid }: ActivityModel): boolean {
  return is_leaving || serviceLocator.resolve('blockList').has(owner_guid);
}

/** The moments of a channel, the oldest first. */
export class PortraitBarItem {
  imagesPreloaded = false;

  constructor(
    readonly user: UserModel,
    readonly activities: readonly ActivityModel[],
  ) {}

  /** Whether the viewer has yet to see any of them. */
  get unseen(): boolean {
    return this.activities.some(({ seen }) => !seen);
  }

  /** Nothing if there is no other post. */
  without(guid: string): PortraitBarItem | undefined {
    const others = this.activities.filter((post) => post.guid !== guid);
    if (others.length === this.activities.length) return this;
    return others.length > 0 ? new PortraitBarItem(this.user, others) : undefined;
  }

  preloadImages(): void {
    const withMedia = this.activities.filter((post) => post.hasMedia());
    const pictures = withMedia.map((post) => post.getThumbSource('xlarge'));
    prefetchImages(pictures.filter(({ uri }) => uri));
    this.imagesPreloaded = true;
  }
}

/** A post that somebody paid for, shown between the channels. */
export class PortraitBarBoostItem extends PortraitBarItem {
  override get unseen(): boolean {
    return true;
  }
}
