/*
 * Draws who gets a tip: a banner with the round avatar hanging over its lower edge, and below it
 * the name, badges and username. Both parts draw nothing while there is no user.
 */
import { useWindowDimensions, View } from 'react-native';

import { getMaxFeedWidth } from '@/foundation/styles/getMaxFeedWidth';
import { FONT_FAMILY } from '@/foundation/styles/tokens';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Row } from '@/kit/layout/Row';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { MText } from '@/kit/typography/MText';
import { B1 } from '@/kit/typography/texts';
import type { UserModel } from '@/models/entities/UserModel';
import { Image } from '@/platform/Image';
import { ChannelBadges } from '@/posts/owner/ChannelBadges';

const BANNER_RATIO = 3.2;
/**
 * Used for the border and again for the size of the avatar. The two must agree, since a border in
 * React Native lies inside the width and height.
 */
const RING = 3;

const styles = themedStyleSheet({
  avatar: [
    'bcolorPrimaryBackground',
    'bgTertiaryBackground',
    { position: 'absolute', alignSelf: 'center', borderWidth: RING, zIndex: 1 },
  ],
  name: ['colorPrimaryText', { flexShrink: 1, fontSize: 22, fontFamily: FONT_FAMILY.bold }],
  header: ['paddingHorizontal4x', { alignItems: 'center' }],
  // A long name gives way to what stands beside it.
  nameRow: [{ maxWidth: '100%', gap: 4 }],
});

/** Who is paid: the banner of the channel, with its avatar over the lower edge. */
export function ChannelBannerAvatar({ user }: { user?: UserModel }) {
  // On tablets the banner is narrower than the window.
  const width = Math.min(useWindowDimensions().width, getMaxFeedWidth());
  // Stands after useWindowDimensions, as a hook has to run on each render, with or without a user.
  if (!user) return null;
  // Takes 0.7 of the banner's height. At a width of 320 the banner is 100 high, the picture 70
  // across and the avatar 76 with its ring. It hangs down by 70 / 4 = 17.5, and a margin of the
  // same size keeps the name from moving up under it.
  const diameter = Math.round((0.7 * width) / BANNER_RATIO);
  const size = diameter + 2 * RING;
  return (
    <View style={{ marginBottom: diameter / 4 }}>
      <Image
        contentFit="cover"
        source={user.getBannerSource()}
        style={{ width: '100%', aspectRatio: BANNER_RATIO }}
      />
      <Image
        contentFit="cover"
        source={user.getAvatarSource('large')}
        style={[
          styles.avatar,
          { width: size, height: size, borderRadius: size / 2, bottom: -diameter / 4 },
        ]}
      />
    </View>
  );
}

/**
 * With pay, "Tip" and an arrow stand before the name.
 */
export function ChannelNameHeader({ user, pay }: { user?: UserModel; pay?: boolean }) {
  if (!user) return null;
  return (
    <View style={styles.header}>
      <Row align="centerBoth" containerStyle={styles.nameRow} top="M">
        {pay && (
          <>
            <B1 font="bold">Tip</B1>
            <VectorIcon color="#95C064" name="menu-right" size={30} type="material-community" />
          </>
        )}
        <MText numberOfLines={1} style={styles.name}>
          {user.name}
        </MText>
        <ChannelBadges channel={user} />
      </Row>
      <B1 color="secondary" numberOfLines={1}>
        {`@${user.username}`}
      </B1>
    </View>
  );
}
