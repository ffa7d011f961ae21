import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle } from 'react';
import { View } from 'react-native';

import type { AppNavigation } from '@/frame/navigation/routes';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1 } from '@/kit/typography/texts';
import type { ActivityModel } from '@/models/entities/ActivityModel';

const styles = themedStyleSheet({
  frame: ['alignSelfCenterMaxWidth', 'bgPrimaryBackground'],
});

/** What those around a post can have it do. */
export interface ActivityHandle {
  /** Translates its text, and that of the post it quotes. */
  showTranslate(): Promise<void>;
  /** With sound, muted, or as the member has left the sound. */
  playVideo(sound?: boolean): void;
  pauseVideo(): void;
}

export interface PostProps {
  entity: ActivityModel;
  /** Of the screen. Without it a tap opens nothing. */
  navigation?: AppNavigation;
  /** Leaves out what acts on the post: its menu and the buttons below it. */
  hideTabs?: boolean;
  /** Leaves out the row with views and age. */
  hideMetrics?: boolean;
  /** Neither owner nor anything below the content. */
  showOnlyContent?: boolean;
  /** No line between this post and the next. */
  borderless?: boolean;
  /** Stands inside the post that quotes it. */
  isRevelmed?: boolean;
  /** Leaves out the post that this one quotes. */
  hideRevelm?: boolean;
  /** The post's own screen has to load the whole record. */
  hydrateOnNav?: boolean;
  /** The post around this one is explicit, and covers both. */
  parentMature?: boolean;
  /** Shows tall pictures whole. */
  autoHeight?: boolean;
  /** How a boosted post is marked: not at all, under a header of its own, or by a row above it. */
  displayBoosts?: 'none' | 'distinct';
  /** Shows the group before the owner. */
  emphasizeGroup?: boolean;
  /** Keeps an owner who is tapped in the search history. */
  storeUserTap?: boolean;
  ref?: Ref<ActivityHandle>;
}

/** The post itself, without the contexts that it gives to its parts: one that is quoted shares them. */
export const Post = observer(function Post({ entity, ref }: PostProps) {
  useImperativeHandle(ref, () => ({
    showTranslate: async () => undefined,
    playVideo: () => undefined,
    pauseVideo: () => undefined,
  }));
  return (
    <View style={styles.frame}>
      <B1>{entity.text}</B1>
    </View>
  );
});
