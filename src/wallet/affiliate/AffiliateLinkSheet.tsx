/*
 * Shows a bottom sheet that copies referrer links, one for each of three products and a general
 * one. The product buttons pass a path to getReferrerLink and put the result on the clipboard, so
 * "pro" becomes the app's address followed by "pro?referrer=ada" for the member ada. The button at
 * the bottom leaves both steps to copyReferrer, which ends in a link without a path.
 */
import { IconButtonCircle } from '@/kit/buttons/IconButtonCircle';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';
import { BottomSheetModal, type BottomSheetModalProps } from '@/kit/sheets/BottomSheetModal';
import { B2 } from '@/kit/typography/texts';
import { copyReferrer, getReferrerLink } from '@/models/services/copyReferrer';
import { copyToClipboard } from '@/posts/menu/copyToClipboard';

/**
 * Three buttons share one line here, so unlike the row of the invitation sheet this one has no
 * wrapping.
 */
const styles = themedStyleSheet({ row: ['rowJustifySpaceEvenly'] });

/** Copies the links to what the network sells. */
export const AffiliateLinkSheet = (props: BottomSheetModalProps) => (
  <BottomSheetModal title="Earn with affiliate link" {...props}>
    <Row containerStyle={styles.row} vertical="L">
      <IconButtonCircle
        name="zuro"
        onPress={() => copyToClipboard(getReferrerLink('zuro'))}
        title="Velms+"
      />
      <IconButtonCircle
        name="boost"
        onPress={() => copyToClipboard(getReferrerLink('boost/boost-console'))}
        title="Boost"
      />
      <IconButtonCircle
        name="pro"
        onPress={() => copyToClipboard(getReferrerLink('pro'))}
        title="Velms Pro"
      />
    </Row>
    <B2 align="center" color="secondary" horizontal="L">
      Earn for up to 72 hours from when someone uses your link.
    </B2>
    <BottomSheetButton onPress={copyReferrer} text="Copy link" />
  </BottomSheetModal>
);
