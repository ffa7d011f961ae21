/*
 * Shows the settings of one room and carries out leaving, deleting or blocking. The screen loads
 * the room and hands it to Details, which asks getRoomRights what to offer and draws a WayOut for
 * each exit allowed. WayOut confirms, shows a spinner and calls takeWayOut, which sends the
 * request found in WAYS_OUT and decides whether the member is really out. Only when that returns
 * without throwing does the conversation close, through the function held in
 * CloseConversationContext.
 */
import { use, useState } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useRefreshOnFocus } from '@/frame/navigation/useRefreshOnFocus';
import { MPressable } from '@/kit/buttons/MPressable';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Switch } from '@/kit/controls/Switch';
import { Icon } from '@/kit/icons/Icon';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { confirm } from '@/kit/sheets/Confirm';
import { ActivityIndicator } from '@/kit/status/ActivityIndicator';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { Link } from '@/kit/text/Link';
import { MText } from '@/kit/typography/MText';
import { B1, H4 } from '@/kit/typography/texts';
import { deliver } from '@/network/changes/deliver';
import { ChatRoomNotificationStatusEnum as Status } from '@/network/graphql/enumerations';
import {
  useDeleteChatRoomAndBlockUserMutation,
  useDeleteChatRoomMutation,
  useLeaveChatRoomMutation,
} from '@/network/graphql/generated';

import { ChatEditName } from '../conversation/ChatEditName';
import { CloseConversationContext } from '../conversation/CloseConversationContext';
import { type ChatRoomInfo, useChatRoomInfoQuery } from '../data/ChatRoomProvider';
import { describeFailure } from '../data/describeFailure';
import { findRoom } from '../data/findRoom';
import { getRoomRights } from '../data/getRoomRights';
import { showBlock } from '../data/showBlock';
import { useChatNotificationMutation } from './useChatNotificationMutation';

const styles = themedStyleSheet({
  separator: ['borderTopHair', 'bcolorPrimaryBorder'],
  link: ['fontL', 'paddingVertical2x', { alignSelf: 'flex-start' }],
  spinner: ['paddingVertical2x', { alignSelf: 'flex-start' }],
  alert: ['colorAlert'],
  secondary: ['colorSecondaryText'],
});

/** The settings of a room, and the ways out of it. */
export default function ChatDetailsScreen({ route }: RouteScreenProps<'ChatDetails'>) {
  const { roomGuid } = route.params;
  if (!roomGuid) throw new Error('roomGuid is required');
  const { data, error, isLoading, refetch } = useChatRoomInfoQuery(roomGuid);
  // Removing a member on the screen opened from here trims the cached member edges but not
  // totalMembers, so the count shown below depends on reading the room again.
  useRefreshOnFocus(refetch);
  // Data is looked at before the error, so a failed refresh leaves the loaded settings in place.
  // The error view appears only when there is nothing to show and no first load is running.
  return (
    <Screen safe scroll>
      <ScreenHeader back border title="Chat details" />
      {data ? (
        <Details room={data.chatRoom} roomGuid={roomGuid} />
      ) : isLoading ? (
        <CenteredLoading />
      ) : (
        <ErrorLoading message={describeFailure(error, 'Error loading data')} tryAgain={refetch} />
      )}
    </Screen>
  );
}

interface DetailsProps {
  roomGuid: string;
  room: ChatRoomInfo;
}

function Details({ roomGuid, room }: DetailsProps) {
  const { mutate } = useChatNotificationMutation();
  const { canBlock, canRename, canLeave, canDelete } = getRoomRights(room);
  // Any status other than Muted shows the switch as off. Turning it on sends Muted and turning it
  // off sends All, whatever the status was before.
  const isMuted = room.node.chatRoomNotificationStatus === Status.Muted;
  const mute = (isOn: boolean) =>
    mutate({ roomGuid, notificationStatus: isOn ? Status.Muted : Status.All });
  // The room goes along as a param because the members screen hands it on to its provider as
  // chatRoom.
  const openMembers = () =>
    serviceLocator.navigation.navigate('ChatMembers', { roomGuid, chatRoom: room });
  return (
    <>
      <H4 horizontal="L" top="L">
        Notifications
      </H4>
      <Row align="centerBetween" horizontal="L" vertical="M">
        <Column flex right="M">
          <B1>Mute notifications for this chat</B1>
        </Column>
        <Switch
          accessibilityLabel="Mute notifications for this chat"
          onChange={mute}
          value={isMuted}
        />
      </Row>
      <MPressable onPress={openMembers}>
        <Row align="centerBetween" horizontal="L" vertical="M">
          <H4>{`Chat Members (${room.totalMembers})`}</H4>
          <Icon name="chevron-right" />
        </Row>
      </MPressable>
      <View style={styles.separator} />
      <Column space="L">
        {canBlock && <WayOut kind="block" roomGuid={roomGuid} />}
        {canRename && (
          <ChatEditName currentName={room.node.name} roomGuid={roomGuid}>
            <MText style={[styles.link, styles.secondary]}>Change chat name</MText>
          </ChatEditName>
        )}
        {canLeave && <WayOut kind="leave" roomGuid={roomGuid} />}
        {canDelete && <WayOut kind="delete" roomGuid={roomGuid} />}
      </Column>
    </>
  );
}

/**
 * Holds the texts and the request for each way out, keyed by the kind that WayOut is given. The
 * link also names the action in the error thrown on a refusal. The fetchers are plain functions
 * rather than hooks, so they may be called from a press handler.
 */
const WAYS_OUT = {
  block: {
    link: 'Block user',
    title: 'Block user',
    description: 'Are you sure you want to block this user and delete this chat?',
    toast: 'User Blocked and chat deleted',
    send: useDeleteChatRoomAndBlockUserMutation.fetcher,
  },
  leave: {
    link: 'Leave chat',
    title: 'Leave room',
    description: 'Are you sure you want to leave this chat?',
    toast: undefined,
    send: useLeaveChatRoomMutation.fetcher,
  },
  delete: {
    link: 'Delete chat',
    title: 'Delete chat',
    description: 'Are you sure you want to delete this chat?',
    toast: 'Chat deleted',
    send: useDeleteChatRoomMutation.fetcher,
  },
};

interface WayOutProps {
  roomGuid: string;
  /**
   * Taken from the keys of the table, so a new entry there becomes a valid kind without a change
   * here.
   */
  kind: keyof typeof WAYS_OUT;
}

/** Asks first, and takes the member back to where the conversation was opened. */
function WayOut({ roomGuid, kind }: WayOutProps) {
  const closeConversation = use(CloseConversationContext);
  const { link, title, description, toast } = WAYS_OUT[kind];
  // Set back only on failure. After a success the spinner stays until the conversation has closed,
  // so the link cannot be pressed again.
  const [isLeaving, setLeaving] = useState(false);
  const press = useSingleTap(async () => {
    const { i18n, log } = serviceLocator;
    // Counted before the question is asked, so a delete that is then cancelled is counted too.
    if (kind === 'delete') {
      serviceLocator.resolve('analytics').trackClick('data-velms-chat-info-delete-button');
    }
    // A refusal ends here, before the spinner is shown or anything is sent.
    if (!(await confirm({ title, description }))) return;
    setLeaving(true);
    try {
      await takeWayOut({ roomGuid, kind });
    } catch (failure) {
      // Comes before the check for handled failures, because the link has to return in either
      // case.
      setLeaving(false);
      if (isHandled(failure)) return;
      log.exception('[ChatDetailsScreen]', failure);
      showNotification(i18n.t('errorMessage'), 'danger');
      return;
    }
    // Not awaited, so the notification and the closing do not wait for it. It runs only after the
    // block went through.
    if (kind === 'block') void showBlock(roomGuid);
    // Leaving has no text of its own, so the conversation closes without a notification.
    if (toast) showNotification(toast, 'success');
    closeConversation();
  });
  if (isLeaving) return <ActivityIndicator style={styles.spinner} />;
  return (
    <Link decoration={false} onPress={press} style={[styles.link, styles.alert]}>
      {link}
    </Link>
  );
}

/**
 * Returns when the member is out of the room and throws otherwise. A failed request is not final
 * for leaving and deleting, as the room is then looked up to see whether it is gone anyway.
 */
async function takeWayOut({ roomGuid, kind }: WayOutProps): Promise<void> {
  const { link, send } = WAYS_OUT[kind];
  // Answers true when the room cannot be found and undefined when it still can, never false.
  const isGone = async () => !(await findRoom(roomGuid)) || undefined;
  try {
    // The reply is an object with the outcome as its field values, and each of them must be
    // truthy. A reply with the values true and false counts as refused.
    const isDone = await deliver(
      async () => Object.values(await send({ roomGuid })()).every(Boolean),
      isGone,
    );
    // Thrown inside the try on purpose, so a refusal also goes through the check whether the room
    // is gone.
    if (!isDone) throw new Error(`${link}: refused`);
  } catch (failure) {
    // The others may have closed the room meanwhile. Nobody is blocked by that.
    const isOut = kind !== 'block' && !isHandled(failure) && (await isGone().catch(() => false));
    // Example: a delete is refused because the other member was faster. The lookup finds no room,
    // isOut is true and WayOut reports the chat as deleted. If the lookup itself fails it counts
    // as false, and the first failure is the one thrown.
    if (!isOut) throw failure;
  }
}
