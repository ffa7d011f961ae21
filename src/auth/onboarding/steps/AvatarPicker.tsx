/*
 * Shows the member's avatar and lets them replace it. On iOS a tap opens a sheet to choose between
 * camera and library; elsewhere it goes straight to `upload` without the camera. The `profile`
 * store holds the path, progress and state of the upload, which this observer draws as they
 * change. After a successful upload the session's user is loaded again.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Icon } from '@/kit/icons/Icon';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { ProgressRing } from '@/kit/media/ProgressRing';
import { BottomSheetMenuItem } from '@/kit/sheets/BottomSheetMenuItem';
import { glow } from '@/kit/typography/glow';
import { MText } from '@/kit/typography/MText';
import type { ChannelProfile } from '@/models/stores/ChannelProfile';
import { Image } from '@/platform/Image';
import { SheetMenu } from '../../SheetMenu';

/**
 * Shared by the picture, its round frame and the progress ring, which must match to lie on top of
 * each other.
 */
const SIZE = 70;

/**
 * `layer` covers the whole avatar and centres the ring or the plus sign over the picture.
 */
const { layer, shadow } = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  shadow: glow('rgba(0, 0, 0, 0.5)', 4),
});

const styles = themedStyleSheet({
  block: [
    'bgSecondaryBackground',
    'paddingLeft4x',
    'paddingVertical2x',
    'borderBottom',
    'bcolorPrimaryBorder',
  ],
  label: ['colorSecondaryText', 'fontL', 'marginBottom2x'],
  avatar: [{ width: SIZE, height: SIZE, borderRadius: SIZE / 2, overflow: 'hidden' }],
  picture: [{ width: SIZE, height: SIZE }],
  noPicture: ['bgPrimaryText'],
});

/** The member's picture. A tap changes it. */
export const AvatarPicker = observer(function AvatarPicker({
  profile,
}: {
  profile: ChannelProfile;
}) {
  // The theme is renamed because `styles` is already the style sheet of this module.
  const { i18n, log, session, styles: theme } = serviceLocator;
  const [isAsking, setAsking] = useState(false);
  const user = session.getUser();
  const { avatarPath, avatarProgress, uploading } = profile;
  // An empty `avatarPath` means that no new picture is held. A path counts as a picture even if
  // the user had none before, and it goes ahead of the user's own avatar as the image source.
  const hasPicture = user.hasAvatar() || avatarPath !== '';

  // Both sheet items and the direct tap come through here; the argument says whether to use the
  // camera.
  const upload = useSingleTap(async (fromCamera: boolean) => {
    try {
      // The sheet is closed by the callback, not on the press, so `profile.upload` determines when
      // it goes. A result that is not truthy leaves the user as it was.
      const isDone = await profile.upload('avatar', fromCamera, () => setAsking(false));
      // Inside the `try` as well, so a failure to load the user is logged in the same way.
      if (isDone) await session.loadUser();
    } catch (failure) {
      // The former picture is back.
      if (!isHandled(failure)) log.exception('[SetupChannelScreen] avatar', failure);
    }
  });

  // While uploading, the avatar cannot be pressed and the plus sign is gone; the ring appears once
  // progress is above 0. Without a picture the layer gets a solid background and the plus sign
  // takes the theme's background colour to stand out; over a picture it is white with a shadow.
  return (
    <View style={styles.block}>
      <MText style={styles.label}>Avatar</MText>
      <Pressable
        accessibilityLabel="Avatar"
        accessibilityRole="button"
        disabled={uploading}
        onPress={() => (IS_IOS ? setAsking(true) : upload(false))}
        style={styles.avatar}
      >
        {hasPicture && (
          <Image
            source={avatarPath ? { uri: avatarPath } : user.getAvatarSource('medium')}
            style={styles.picture}
          />
        )}
        <View style={[layer, !hasPicture && styles.noPicture]}>
          {uploading ? (
            avatarProgress > 0 && (
              <ProgressRing color={theme.getColor('Link')} progress={avatarProgress} size={SIZE} />
            )
          ) : (
            <VectorIcon
              color={hasPicture ? '#FFFFFF' : theme.getColor('PrimaryBackground')}
              name="add"
              size={32}
              style={hasPicture && shadow}
              type="material"
            />
          )}
        </View>
      </Pressable>
      {isAsking && (
        <SheetMenu onClose={() => setAsking(false)}>
          <BottomSheetMenuItem
            iconName="camera"
            iconType="ionicon"
            onPress={() => void upload(true)}
            title={i18n.t('takePhoto')}
          />
          <BottomSheetMenuItem
            icon={<Icon color="SecondaryText" name="image" />}
            onPress={() => void upload(false)}
            title={i18n.t('uploadPhoto')}
          />
        </SheetMenu>
      )}
    </View>
  );
});
