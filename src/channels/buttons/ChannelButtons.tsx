/*
 * Draws the row of buttons for the channel in the store, or nothing while there is no channel.
 * getChannelButtons decides which buttons are present, and the markup decides where they stand.
 * The component is an observer, so a change of the channel's observable state, such as a new
 * subscription, draws the row again with other buttons. Edit, tip, supervelm and the menu open
 * through one shared guard against double taps, while the chat button and the bell look after
 * their own presses.
 */
import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, { Keyframe } from 'react-native-reanimated';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { SmallCircleButton } from '@/kit/buttons/SmallCircleButton';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Subscribe, type SubscribeProps } from '@/kit/channels/Subscribe';
import { useExiting } from '@/kit/layout/useExiting';
import { pushActionSheet } from '@/kit/sheets/pushActionSheet';
import type { UserModel } from '@/models/entities/UserModel';
import { storesContext } from '@/models/stores/storesContext';
import type { ChannelStore } from '../profile/createChannelStore';
import { GradientButton } from './GradientButton';
import { getChannelActions, isSubscribedToTier } from './getChannelActions';
import { type ChannelButton, getChannelButtons } from './getChannelButtons';
import { PostSubscription } from './PostSubscription';
import { useCreateChatRoom } from './useCreateChatRoom';

/**
 * Both the entrance and the exit use this pair, so the button leaves in the reverse of the way it
 * came.
 */
const HIDDEN = { opacity: 0, transform: [{ scale: 0.8 }] };
const SHOWN = { opacity: 1, transform: [{ scale: 1 }] };
/** Stays a moment, so that the member sees that they are subscribed. */
const createExit = () => new Keyframe({ from: SHOWN, to: HIDDEN }).duration(200).delay(700);

/** No `entering`: in a browser that would leave the button at the width that it had then. */
const appearing = { animationName: { from: HIDDEN, to: SHOWN }, animationDuration: 150 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginRight: 4 },
  supervelm: { marginLeft: 8 },
  icon: { fontSize: 25 },
});

/** Of the round buttons. */
interface CircleStyle {
  raised?: boolean;
  color?: string;
  /**
   * The three colour and shadow fields may be undefined, which leaves the choice to the button
   * itself.
   */
  reverseColor?: string;
  iconStyle: StyleProp<TextStyle>;
}

export interface ChannelButtonsProps {
  /**
   * Just these two fields are read, so a plain object will do where there is no whole store.
   */
  store: Pick<ChannelStore, 'channel' | 'tiers'>;
  /** What the place has no use for. */
  notShow?: readonly ChannelButton[];
  /**
   * Without it the edit button still shows for an owner, but a press does nothing.
   */
  onEditPress?: () => void;
  /** Opens the search within the channel. Without it the menu does not offer one. */
  onSearchChannelPressed?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  /** The round buttons cast a shadow. */
  raisedIcons?: boolean;
  /** The colour value of their circles. */
  iconColor?: string;
  /** The colour value of their icons. */
  iconReverseColor?: string;
  /**
   * Spread after the channel, so what is given here wins over what the row sets.
   */
  subscribeProps?: Partial<SubscribeProps>;
}

/** What the viewer can do with a channel, in a row. */
export const ChannelButtons = observer(function ChannelButtons({
  store,
  notShow,
  onEditPress,
  onSearchChannelPressed,
  containerStyle,
  raisedIcons,
  iconColor,
  iconReverseColor,
  subscribeProps,
}: ChannelButtonsProps) {
  const { channel, tiers } = store;
  // May be undefined where no stores are provided. The menu then leaves out the message entry.
  const chat = useContext(storesContext)?.chat;
  const exiting = useExiting(createExit);
  // Gets the function to run with each press, so one hook serves several buttons. The optional
  // call covers a missing onEditPress.
  const openOnce = useSingleTap((open?: () => void) => open?.());
  // Has to come after the hooks: React needs the same hooks in the same order on each render, and
  // the channel can arrive later.
  if (!channel) return null;

  const shown = getChannelButtons(channel, notShow);
  const circle: CircleStyle = {
    raised: raisedIcons,
    color: iconColor,
    reverseColor: iconReverseColor,
    iconStyle: styles.icon,
  };
  const { i18n, navigation } = serviceLocator;
  // Names the channel as the target of the composer and allows nothing but video there.
  const offerReply = () =>
    navigation.navigate('Compose', {
      openSupervelmModal: true,
      supervelmTargetChannel: channel,
      allowedMode: 'video',
    });
  // The entries are built at the press and not at the render, so their titles follow the channel's
  // subscription and block at that moment.
  const openMenu = () =>
    pushActionSheet(
      getChannelActions(channel, {
        onSearchChannelPressed,
        isSubscribedToTier: isSubscribedToTier(tiers),
        chat,
      }),
    );

  // A new key in BUTTONS shows nothing until it has a branch here, and a new order there does not
  // move a button here.
  return (
    <View style={[styles.row, containerStyle]}>
      {shown.includes('edit') && (
        <Button mode="outline" onPress={() => openOnce(onEditPress)} size="tiny">
          {i18n.t('edit')}
        </Button>
      )}
      {shown.includes('wire') && (
        <SmallCircleButton
          {...circle}
          accessibilityLabel="Tip"
          name="attach-money"
          onPress={() => openOnce(() => navigation.push('WireFab', { owner: channel }))}
          type="material"
        />
      )}
      {shown.includes('postSubscription') && <PostSubscription {...circle} guid={channel.guid} />}
      {shown.includes('subscribe') && (
        <Animated.View exiting={exiting} style={appearing}>
          <Subscribe channel={channel} {...subscribeProps} />
        </Animated.View>
      )}
      {shown.includes('supervelm') && (
        <GradientButton
          onPress={() => openOnce(offerReply)}
          style={styles.supervelm}
          title="Supervelm"
        />
      )}
      {shown.includes('chat') && <ChatButton channel={channel} circle={circle} />}
      {shown.includes('more') && (
        <SmallCircleButton
          {...circle}
          accessibilityLabel="More"
          name="more-horiz"
          onPress={() => openOnce(openMenu)}
          testID="ChannelMore"
          type="material"
        />
      )}
    </View>
  );
});

/**
 * A component of its own, so that the hooks for making a room run only while the button is shown.
 */
function ChatButton({ channel, circle }: { channel: UserModel; circle: CircleStyle }) {
  const { createChatRoom, isLoading } = useCreateChatRoom();
  const press = useSingleTap(async () => {
    // Nothing is sent if the permission is refused. The list names the other member alone, without
    // the viewer, and with one guid a repeated request leads to the same room.
    if (serviceLocator.permissions.canCreateChatRoom(true)) await createChatRoom([channel.guid]);
  });
  // Being disabled while loading covers a request that lasts longer than the guard against double
  // taps.
  return (
    <SmallCircleButton
      {...circle}
      accessibilityLabel="Chat"
      disabled={isLoading}
      name="chatbubble-outline"
      onPress={press}
      type="ionicon"
    />
  );
}
