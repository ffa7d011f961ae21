/*
 * Shows one line with a channel's first filled-in profile link and how many more there are, and
 * opens a bottom sheet with the full list when pressed. The line works on the raw profiles, while
 * the sheet turns them into links with an address, an icon and a verified mark through
 * `getProfileLinks`. Both shorten a link for display only.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { openLinkInSystem } from '@/frame/links/openLinkInSystem';
import { MPressable } from '@/kit/buttons/MPressable';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';
import { pushBottomSheet } from '@/kit/sheets/pushBottomSheet';
import { B1, B2 } from '@/kit/typography/texts';
import type { SocialProfile } from '@/models/entities/records';
import type { UserModel } from '@/models/entities/UserModel';
import { getProfileLinks, type ProfileLink, shortenLink } from './getProfileLinks';

/**
 * `text` may shrink and `count` may not, so within the full width of `line` a long link is cut
 * short while the number of the others stays readable.
 */
const styles = themedStyleSheet({
  line: [
    'rowJustifyStart',
    'alignCenter',
    'alignSelfStart',
    { paddingVertical: 6, maxWidth: '100%' },
  ],
  row: ['rowJustifyStart', 'alignCenter', 'paddingRight4x', { minHeight: 48 }],
  icon: ['alignCenter', { width: 50 }],
  text: [{ flexShrink: 1 }],
  count: [{ flexShrink: 0 }],
});

/** The first of a channel's profiles on other networks. It opens the list of all. */
export const ChannelLinks = observer(function ChannelLinks({ channel }: { channel: UserModel }) {
  const { social_profiles: profiles } = channel;
  // Skips profiles with an empty value, which would leave the line without a text.
  const first = profiles.find(({ value }) => value);
  // Covers an empty list as well as one without any value; neither leaves a line to press.
  if (!first) return null;
  // The link shown is taken off the count: three filled-in profiles give the first link and "and 2
  // other links".
  return (
    <MPressable hitSlop={4} onPress={() => pushLinks(profiles)} style={styles.line}>
      <VectorIcon
        color={serviceLocator.styles.getColor('PrimaryText')}
        name="link-variant"
        size={17}
        type="material-community"
      />
      <B2 containerStyle={styles.text} font="medium" left="XS" numberOfLines={1}>
        {shortenLink(first.value)}
      </B2>
      {profiles.length > 1 && (
        <B2 containerStyle={styles.count} font="medium" left="XS">
          {`and ${profiles.length - 1} other links`}
        </B2>
      )}
    </MPressable>
  );
});

function pushLinks(profiles: readonly SocialProfile[]): void {
  const { i18n } = serviceLocator;
  pushBottomSheet({
    accessibilityLabel: i18n.t('channel.edit.links'),
    safe: true,
    // The index serves as key because nothing makes the addresses unique, and the rows hold no
    // state that could end up on the wrong one. Only the cancel button calls `close`; pressing a
    // link leaves that to the sheet.
    component: ({ close }) => (
      <>
        {getProfileLinks(profiles).map((link, index) => (
          <LinkRow key={index} link={link} />
        ))}
        <BottomSheetButton onPress={close} text={i18n.t('cancel')} />
      </>
    ),
  });
}

/**
 * A verified link is told by its green icon and text and by the check mark at the end. The press
 * opens the full `url`, not the shortened text.
 */
function LinkRow({ link: { url, icon, isVerified } }: { link: ProfileLink }) {
  // Renamed because `styles` is already the style sheet of this module.
  const { styles: theme } = serviceLocator;
  // The icons take a colour value, while `B1` takes a colour by name.
  const green = theme.getColor('Green');
  return (
    <MPressable accessibilityRole="link" onPress={() => openLinkInSystem(url)} style={styles.row}>
      <View style={styles.icon}>
        <VectorIcon
          {...icon}
          color={isVerified ? green : theme.getColor('PrimaryText')}
          size={28}
        />
      </View>
      <B1
        color={isVerified ? 'green' : 'primary'}
        containerStyle={styles.text}
        font="medium"
        numberOfLines={1}
        right="XS"
      >
        {shortenLink(url)}
      </B1>
      {isVerified && <VectorIcon color={green} name="check" size={18} type="material-community" />}
    </MPressable>
  );
}
