/*
 * Lays a message and an unlock button over a post that is behind a paywall. The entity supplies
 * everything: its pictures decide the size of the overlay, its owner and wire_threshold the
 * wording, and its unlockOrPay the action of the button. Owners see their own posts uncovered.
 */
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { currency } from '@/foundation/text/currency';
import { LegacyButton } from '@/kit/buttons/LegacyButton';
import { useBusyTap } from '@/kit/buttons/useBusyTap';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import { getRatio } from '@/media/images/getPictureShape';
import { getPictures } from '@/media/images/pictures';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { getLockType } from '@/models/entities/getLockType';

const styles = themedStyleSheet({
  overlay: [
    'positionAbsoluteTop',
    'padding4x',
    {
      width: '100%',
      minHeight: 150,
      maxHeight: '100%',
      alignItems: 'center',
      justifyContent: 'center',
      zIndex: 10,
    },
  ],
  plain: ['bgSeparator'],
  wholeBody: [StyleSheet.absoluteFill],
  message: [
    'fontMedium',
    'fontL',
    'textCenter',
    'colorWhite',
    'marginBottom4x',
    {
      textShadowColor: 'rgba(0, 0, 0, 0.75)',
      textShadowOffset: { width: 0, height: 1 },
      textShadowRadius: 3,
    },
  ],
});

interface LockOverlayProps {
  entity: ActivityModel;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Covers a locked post with what unlocks it. A video has its own way to tell. */
export const LockOverlay = observer(function LockOverlay({
  entity,
  containerStyle,
}: LockOverlayProps) {
  // The hook has to run before the early return below, since React needs the same hooks in every
  // render. While the promise of unlockOrPay is pending, isBusy keeps the button in its loading
  // state.
  const { isBusy, press } = useBusyTap(() => entity.unlockOrPay(), entity);
  if (entity.isOwner() || entity.hasVideo()) return null;
  return (
    <View style={[styles.overlay, getShape(entity), containerStyle]}>
      <MText style={styles.message}>{getMessage(entity)}</MText>
      <LegacyButton loading={isBusy} onPress={press} text={serviceLocator.i18n.t('unlockPost')} />
    </View>
  );
});

/** The locked media shows under the overlay, which is as large. */
function getShape(post: ActivityModel) {
  // With nothing to cover, the overlay brings its own background and relies on the minimum height
  // of 150.
  if (!post.hasThumbnails() && !post.hasMedia()) return styles.plain;
  // A single picture with a known ratio sets the height: a ratio of 2 at a width of 400 gives 200.
  // Several pictures, or one of unknown ratio, make the overlay fill the whole body instead.
  const [picture, ...others] = getPictures(post);
  const aspectRatio = others.length ? undefined : getRatio(picture);
  return aspectRatio ? { aspectRatio } : styles.wholeBody;
}

function getMessage(post: ActivityModel): string {
  const username = post.getOwner()?.username;
  // Without the owner's name there is nobody to join or to support.
  const { support_tier: tier, type, min } = (username && post.wire_threshold) || {};
  if (tier) {
    // There is no default: a tier with any other lock type falls through to the check of min
    // below.
    switch (getLockType(tier)) {
      case 'members':
        return `Join @${username}'s ${tier.name} Membership to see this post`;
      case 'zuro':
        return 'Join Velms+ to view this post';
      case 'paywall': {
        const price = currency(Number(tier.usd), 'usd', 'prefix');
        return `Join @${username}'s Custom Membership for ${price} per month to see this post`;
      }
    }
  }
  // A minimum of 0 counts as none and ends at the general message. With 5, the type 'money' gives
  // "$ 5.00", and any other type is worded as tokens.
  if (min) {
    const amount =
      type === 'money' ? currency(min, 'money', 'prefix') : currency(min, 'tokens', 'suffix');
    return `This post can only be seen by supporters who send over ${amount} to @${username}`;
  }
  return 'Pay to see this post';
}
