/*
 * Renders the row of buttons below the text of a post. Gallery and camera hand their media to the
 * store, while hashtag, offer and options call back to the screen, which knows the sheet and the
 * offer's form. As an observer it follows the store, for instance when an offer is made and its
 * icon changes colour.
 */
import { observer } from 'mobx-react-lite';
import { Keyboard, View } from 'react-native';

import { IS_IPAD, IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { IconButton } from '@/kit/icons/IconButton';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

import type { ComposeStore } from '../store/createComposeStore';

const styles = themedStyleSheet({
  bar: ['rowJustifyStart', 'alignCenter', 'paddingHorizontal4x', { height: 70, gap: 20 }],
  space: ['flexContainer'],
});

interface ComposeBottomBarProps {
  store: ComposeStore;
  onHashtag: () => void;
  onOptions: () => void;
  onSupervelm: () => void;
}

/** What can be added to a post. */
export const ComposeBottomBar = observer(function ComposeBottomBar({
  store,
  onHashtag,
  onOptions,
  onSupervelm,
}: ComposeBottomBarProps) {
  const { i18n, navigation } = serviceLocator;
  const { allowedMode, isEdit, isSupervelmReply, supervelmRequest } = store;
  const pick = useSingleTap(() => void store.selectFromGallery(allowedMode));
  // Wraps a handler so that the keyboard is gone before something opens over the post. The gallery
  // and hashtag buttons do without it.
  const leaveKeyboard = (open: () => void) => () => {
    Keyboard.dismiss();
    open();
  };
  const openCamera = useSingleTap(
    // Another one may lie beneath, from which the post has come.
    leaveKeyboard(() =>
      navigation.push('Capture', {
        mode: allowedMode ?? undefined,
        // The callback is tied to this store, so the media reach the post from which the camera
        // was opened.
        onMediaConfirmed: (media) => store.onMediaFromCamera(media),
      }),
    ),
  );
  // One of the three is enough to take the offer button away. An edit is not among them, so the
  // button stays there while gallery and camera go.
  const canOffer = !isSupervelmReply && !IS_IPAD && !IS_TENANT;
  return (
    <View style={styles.bar}>
      {!isEdit && (
        <IconButton
          accessibilityLabel={i18n.t('capture.attach')}
          name="image"
          onPress={pick}
          size="large"
        />
      )}
      {!isEdit && (
        <IconButton
          accessibilityLabel={i18n.t('capture.takePhoto')}
          name="camera"
          onPress={openCamera}
          size="large"
        />
      )}
      <IconButton accessibilityLabel="Tags" name="hashtag" onPress={onHashtag} size="large" />
      {canOffer && (
        <IconButton
          accessibilityLabel={i18n.t('supervelm.supervelm')}
          color={supervelmRequest ? 'Link' : undefined}
          name="supervelm"
          onPress={leaveKeyboard(onSupervelm)}
          size="large"
        />
      )}
      <View style={styles.space} />
      <IconButton
        accessibilityLabel={i18n.t('capture.postOptions')}
        name="cog"
        onPress={leaveKeyboard(onOptions)}
        size="large"
      />
    </View>
  );
});
