import { useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';
import { BottomSheetModal, type BottomSheetModalControls } from '@/kit/sheets/BottomSheetModal';
import { ChatRoomInviteRequestActionEnum as Reply } from '@/network/graphql/enumerations';

import { replyToRequest } from './replyToRequest';

const CLICKS: Record<Reply, string> = {
  [Reply.Accept]: 'data-velms-chat-request-accept-button',
  [Reply.RejectAndBlock]: 'data-velms-chat-request-block-user-button',
  [Reply.Reject]: 'data-velms-chat-request-reject-button',
};

/** Leaves what is asked about to screen readers, too. */
const OpenLayer = ({ children }: PropsWithChildren) => children;

export interface ChatRequestSheetProps {
  roomGuid: string;
  /** Called at once, and again with false should the server refuse. */
  onAccept: (isAccepted: boolean) => void;
  /** How much of the conversation the sheet covers from now on, in points. */
  onCover: (height: number) => void;
}

/** Asks whether the member wants to talk to a stranger. Whoever does not accept leaves the conversation. */
export function ChatRequestSheet({ roomGuid, onAccept, onCover }: ChatRequestSheetProps) {
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  // Sheets are measured from below the status bar.
  const cover = (top: number) => onCover(Math.max(0, height - insets.top - top));
  const { goBack } = useNavigation();
  const sheet = useRef<BottomSheetModalControls>(null);
  const onClosed = useRef(goBack);
  const [isReplying, setReplying] = useState(false);

  const reply = async (action: Reply) => {
    const isAccepted = action === Reply.Accept;
    serviceLocator.resolve('analytics').trackClick(CLICKS[action]);
    setReplying(true);
    const closed = new Promise<void>((resolve) => {
      if (isAccepted) onClosed.current = resolve;
    });
    if (isAccepted) onAccept(true);
    sheet.current?.close();
    try {
      await replyToRequest(roomGuid, action);
    } catch (failure) {
      if (isAbort(failure)) return;
      const { i18n, log } = serviceLocator;
      log.exception('[useReplyToRoomInviteRequestMutation]', failure);
      if (!isHandled(failure)) showNotification(i18n.t('errorMessage'), 'danger');
      if (!isAccepted) return;
      await closed;
      onClosed.current = goBack;
      onAccept(false);
      sheet.current?.present();
    } finally {
      setReplying(false);
    }
  };

  return (
    <BottomSheetModal
      ref={sheet}
      autoShow
      containerComponent={OpenLayer}
      detail="They will only be notified that you've seen their chat after you accept it."
      onAnimate={(_fromIndex, _toIndex, _fromTop, toTop) => cover(toTop)}
      // Where the member wants no motion, the sheet is there at once.
      onChange={(_index, top) => cover(top)}
      onDismiss={() => onClosed.current()}
      title="Accept chat request"
    >
      <BottomSheetButton
        action
        disabled={isReplying}
        onPress={() => void reply(Reply.Accept)}
        text="Accept"
      />
      <BottomSheetButton
        disabled={isReplying}
        onPress={() => void reply(Reply.RejectAndBlock)}
        text="Block"
        warning
      />
      <BottomSheetButton
        disabled={isReplying}
        onPress={() => void reply(Reply.Reject)}
        text="Reject"
        warning
      />
    </BottomSheetModal>
  );
}
