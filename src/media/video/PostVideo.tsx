/*
 * Shows a post's video in one of three ways: the player alone, the player above a warning that the
 * video will be deleted, or only a notice that it is gone. `mayExpire` underlies both notices, so
 * neither appears on a tenant's network or for an owner with the plan. The player gets all the
 * props it would get elsewhere, and repeats.
 */
import { observer } from 'mobx-react-lite';
import { View, type ViewProps } from 'react-native';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Glyph } from '@/kit/icons/Glyph';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { MediaData } from '@/models/entities/records';

import { getRatio } from '../images/getPictureShape';
import { VideoPlayer, type VideoPlayerProps } from './VideoPlayer';

/** How long the network keeps the videos of members without the plan, in seconds. */
const LIFETIME = 30 * 24 * 60 * 60;

/**
 * Used when the post's data gives no ratio: a box 320 wide is then 180 high.
 */
const USUAL_RATIO = 16 / 9;

const styles = themedStyleSheet({
  box: ['fullWidth', { pointerEvents: 'box-none' }],
  notice: [
    'rowJustifyStart',
    'alignCenter',
    'bgSecondaryBackground',
    'padding3x',
    'margin2x',
    { borderRadius: 8, gap: 12 },
  ],
  text: ['flexContainer', 'colorSecondaryText', 'fontM'],
  link: ['colorLink'],
});

interface PostVideoProps extends VideoPlayerProps {
  entity: ActivityModel;
}

/** The video of a post in a box of its shape, or what became of it. */
export const PostVideo = observer(function PostVideo(playerProps: PostVideoProps) {
  const { entity, hideOverlay } = playerProps;
  // Who shows a video without controls has another use for taps.
  const pointerEvents = hideOverlay ? 'none' : 'auto';
  // Comes before the player is drawn, so that nothing tries to load a video whose time is over.
  if (isVideoExpired(entity)) {
    return (
      <View pointerEvents={pointerEvents} style={styles.notice}>
        <InformationIcon />
        <MText style={styles.text}>This video is no longer available.</MText>
      </View>
    );
  }
  const aspectRatio = getRatio(entity.custom_data as MediaData | undefined) ?? USUAL_RATIO;
  return (
    <>
      <View style={[styles.box, { aspectRatio }]}>
        <VideoPlayer {...playerProps} repeat />
      </View>
      {shouldShowVideoExpiringWarning(entity) && <ExpiringWarning pointerEvents={pointerEvents} />}
    </>
  );
});

/**
 * With "none" for `pointerEvents` the warning can still be read, but a touch on it no longer opens
 * the upgrade.
 */
function ExpiringWarning({ pointerEvents }: Pick<ViewProps, 'pointerEvents'>) {
  const openUpgrade = () =>
    serviceLocator.navigation.navigate('UpgradeScreen', {
      pro: false,
      onComplete: () => undefined,
    });
  return (
    <View
      // Takes the touch before the post around it does.
      onStartShouldSetResponder={() => true}
      onResponderGrant={openUpgrade}
      pointerEvents={pointerEvents}
      style={styles.notice}
    >
      <InformationIcon />
      <MText style={styles.text}>
        {'This video will be automatically deleted in 30 days. \u00a0'}
        <MText accessibilityRole="link" style={styles.link}>
          Upgrade to plus
        </MText>
        {' to keep your videos forever'}
      </MText>
    </View>
  );
}

function InformationIcon() {
  const color = serviceLocator.styles.getColor('SecondaryText');
  return <Glyph color={color} name="info-disc" size={35} />;
}

/** Only our own network deletes videos, and only those of members without the plan. */
function mayExpire(post: ActivityModel): boolean {
  // An owner who is not known counts as one without the plan.
  return !IS_TENANT && !post.getOwner()?.zuro;
}

function isVideoExpired(post: ActivityModel): boolean {
  // In seconds, and read alike from a number or from text. A video of 1,700,000,000 is gone after
  // 1,702,592,000, which is 2,592,000 seconds later. Without a readable time this is NaN, the
  // comparison is false and the video stays.
  const created = parseInt(String(post.time_created), 10);
  return mayExpire(post) && created + LIFETIME < Date.now() / 1000;
}

/**
 * Asked only once `isVideoExpired` has said no, so the two notices never show together. Other
 * members do not get the warning, as it offers an upgrade that only the owner can use.
 */
function shouldShowVideoExpiringWarning(post: ActivityModel): boolean {
  return post.owner_guid === serviceLocator.session.guid && mayExpire(post);
}
