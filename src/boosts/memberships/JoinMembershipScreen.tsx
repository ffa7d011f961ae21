/*
 * Draws a card with the banner and the name of a channel above the form that sells its
 * memberships. The form gets the closing callback, so that buying ends the screen.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { FitScrollView } from '@/kit/screens/FitScrollView';
import { ChannelBannerAvatar, ChannelNameHeader } from '../tips/TipOwner';
import JoinMembership from './JoinMembership';

/**
 * Comes on top of the safe area: with an inset of 47 the card starts at 97.
 */
const MARGIN = 50;

const styles = themedStyleSheet({
  card: [
    'bgSecondaryBackground',
    'flexContainer',
    'alignSelfCenterMaxWidth',
    { overflow: 'hidden', borderTopLeftRadius: 15, borderTopRightRadius: 15 },
  ],
});

/** Opens what is written for the members of a channel. */
export default function JoinMembershipScreen({ route }: RouteScreenProps<'JoinMembershipScreen'>) {
  const { entity, user } = route.params;
  const { top } = useSafeAreaInsets();
  // An entity brings its own channel; the user param serves when there is none.
  const channel = entity?.getOwner() ?? user;
  return (
    <View style={[styles.card, { marginTop: top + MARGIN }]}>
      <FitScrollView>
        <ChannelBannerAvatar user={channel} />
        <ChannelNameHeader user={channel} />
        <JoinMembership onJoined={useCloseOnce()} route={route} />
      </FitScrollView>
    </View>
  );
}
