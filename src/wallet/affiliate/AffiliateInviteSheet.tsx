/*
 * Shows a bottom sheet with four ways to send an invitation and a button that copies it. Twitter,
 * Facebook and mail are reached by building an address and handing it to the system through open,
 * while Messages goes through the share service. Each of them asks getInvitation for the link at
 * the moment of the press. The props, among them the ref with which a parent presents the sheet,
 * are passed on to BottomSheetModal.
 */
import { Linking } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { IconButtonCircle } from '@/kit/buttons/IconButtonCircle';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';
import { BottomSheetModal, type BottomSheetModalProps } from '@/kit/sheets/BottomSheetModal';
import { B2 } from '@/kit/typography/texts';
import { getReferrerLink } from '@/models/services/copyReferrer';
import { copyToClipboard } from '@/posts/menu/copyToClipboard';
import { facebookSharer, tweetPage } from '../../../build.config';

/**
 * Four buttons with titles may be too wide for a narrow phone, so the row may break.
 */
const styles = themedStyleSheet({ row: ['rowJustifySpaceEvenly', { flexWrap: 'wrap' }] });

/**
 * A function and not a constant, so that the link is made for whoever is signed in at the press
 * and not when the module loads. encodeURI leaves "?" and "=" as they are, so a link ending in
 * "?referrer=ada" comes out with the same ending.
 */
const getInvitation = () => encodeURI(getReferrerLink());

/** A phone without a mail program has nothing to open, which the member sees. */
const open = (address: string) => void Linking.openURL(address).catch(() => undefined);

/** Spreads the link with which the member invites others. */
export const AffiliateInviteSheet = (props: BottomSheetModalProps) => (
  <BottomSheetModal title="Invite to Velms" {...props}>
    <Row containerStyle={styles.row} vertical="L">
      <IconButtonCircle
        backgroundColor="#1DA1F1"
        color="White"
        name="twitter"
        onPress={() => open(`${tweetPage}?tw_p=tweetbutton&url=${getInvitation()}`)}
        title="Twitter"
      />
      <IconButtonCircle
        backgroundColor="#1977F2"
        color="White"
        name="facebook"
        onPress={() =>
          open(`${facebookSharer}?u=${getInvitation()}&display=popup&ref=plugin&src=share_button`)
        }
        title="Facebook"
      />
      <IconButtonCircle
        backgroundColor="#334155"
        color="White"
        name="email"
        onPress={() => open(`mailto:?body=${getInvitation()}`)}
        title="Email"
      />
      <IconButtonCircle
        backgroundColor="#19C734"
        color="White"
        name="chat-solid"
        onPress={() =>
          void serviceLocator.resolve('share').share('Join me on Velms', getInvitation())
        }
        title="Messages"
      />
    </Row>
    <B2 align="center" color="secondary" horizontal="L">
      Earn for up to 1 year from when someone uses your link.
    </B2>
    <BottomSheetButton onPress={() => copyToClipboard(getInvitation())} text="Copy link" />
  </BottomSheetModal>
);
