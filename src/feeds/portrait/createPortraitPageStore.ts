import { makeAutoObservable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { ClientMetadataSource } from '@/models/entities/ClientMetadata';
import { ViewStore } from '@/models/feeds/ViewStore';

import { isGone } from './PortraitBarItem';

interface PortraitPageOptions {
  /** The oldest first; at least one. */
  activities: readonly ActivityModel[];
  metadata: ClientMetadataSource;
  nextUser: () => void;
  prevUser: () => void;
}

/** Which of a channel's moments is shown. */
export function createPortraitPageStore(options: PortraitPageOptions) {
  const { activities, metadata, nextUser, prevUser } = options;
  const viewStore = new ViewStore();
  /** Where the member came in: views tell how far they have got from there. */
  let basePosition = 0;
  /** The others keep their places, but are passed over. */
  const isLeft = (post: ActivityModel) => !isGone(post);
  const first = activities.find((post) => !post.seen && isLeft(post)) ?? activities.find(isLeft);

  return makeAutoObservable(
    {
      index: first ? activities.indexOf(first) : 0,
      /** The part of the video that has been played; nothing before it starts. */
      videoProgress: undefined as number | undefined,
      isHeld: false,
      isCovered: false,

      get post(): ActivityModel {
        return activities[this.index]!;
      },

      /** Whether the time of a picture runs. */
      get playing(): boolean {
        return !this.isHeld && !this.isCovered;
      },

      setIndex(index: number) {
        if (!activities[index]) return;
        this.index = index;
        this.videoProgress = undefined;
        this.showPost();
      },

      next() {
        const next = activities.findIndex((post, place) => place > this.index && isLeft(post));
        if (next >= 0) this.setIndex(next);
        else nextUser();
      },

      prev() {
        const previous = activities.findLastIndex(
          (post, place) => place < this.index && isLeft(post),
        );
        if (previous >= 0) this.setIndex(previous);
        else prevUser();
      },

      /** The carousel shows the page. The post that it stopped at may be gone by now. */
      onPageFocus() {
        const index = isLeft(this.post) ? this.index : activities.findLastIndex(isLeft);
        this.setIndex(index);
      },

      /** Called for every showing, also of a post that was seen before. */
      showPost() {
        const { post } = this;
        serviceLocator.resolve('portraitContent').seen(post.urn);
        post.seen = true;
        const distance = Math.abs(basePosition - (post.position ?? 0));
        viewStore
          .view(post, metadata, 'portrait', 1 + distance)
          .catch((failure: unknown) => serviceLocator.log.exception('[PortraitPage]', failure));
      },

      pause() {
        this.isHeld = true;
      },

      resume() {
        this.isHeld = false;
      },

      /** Answers what to do when something else covers the viewer, or closes it. */
      onScreenFocus() {
        basePosition = this.post.position ?? 0;
        this.isCovered = false;
        return this.onScreenBlur;
      },

      onScreenBlur() {
        this.isCovered = true;
      },

      setVideoProgress(part: number) {
        this.videoProgress = part;
      },
    },
    {},
    { autoBind: true },
  );
}

export type PortraitPageStore = ReturnType<typeof createPortraitPageStore>;
