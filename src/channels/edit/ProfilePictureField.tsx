/*
 * Shows the banner or the avatar of a channel under a dark veil, with a camera button that starts
 * the upload of a new one. The kind decides which style, label and progress are used. The upload
 * itself is left to the profile, whose progress is read back at each render, and a ring takes the
 * button's place once there is some.
 */
import type { ImageSource } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { SmallCircleButton } from '@/kit/buttons/SmallCircleButton';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { LabeledComponent } from '@/kit/controls/LabeledComponent';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { ProgressRing } from '@/kit/media/ProgressRing';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import type { ChannelProfile, ProfilePicture } from '@/models/stores/ChannelProfile';
import { Image } from '@/platform/Image';

/**
 * The keys banner and avatar have to match the values of kind, by which the style is looked up.
 * The avatar is a circle because its radius of 40 is half its side.
 */
const styles = themedStyleSheet({
  field: ['paddingHorizontal4x'],
  banner: ['bgTertiaryBackground', { width: '100%', aspectRatio: 2.2, overflow: 'hidden' }],
  avatar: ['bgTertiaryBackground', { width: 80, height: 80, borderRadius: 40, overflow: 'hidden' }],
  veil: ['absoluteFill', 'flexColumnCentered', { backgroundColor: 'rgba(0, 0, 0, 0.55)' }],
});

interface ProfilePictureFieldProps {
  kind: ProfilePicture;
  source: ImageSource;
  profile: ChannelProfile;
}

/** A picture of the member's channel. A new one is there for all as soon as it is chosen. */
export const ProfilePictureField = observer(function ProfilePictureField({
  kind,
  source,
  profile,
}: ProfilePictureFieldProps) {
  const label = kind === 'banner' ? 'Banner' : 'Avatar';
  // For a banner this reads bannerProgress. The ring needs it above 0 as well as uploading, which
  // is one flag for the whole profile and does not tell which picture is on its way.
  const progress = profile[`${kind}Progress`];
  const upload = useSingleTap(async () => {
    try {
      await profile.upload(kind);
    } catch (failure) {
      if (isHandled(failure)) return;
      const { i18n, log } = serviceLocator;
      log.exception('[ChannelEditScreen] picture', failure);
      showNotification(getErrorMessage(failure) || i18n.t('errorMessage'), 'danger', 3000);
    }
  });
  return (
    <LabeledComponent label={label} wrapperStyle={styles.field}>
      <View style={styles[kind]}>
        <Image contentFit="cover" source={source} style={StyleSheet.absoluteFill} />
        <View style={styles.veil}>
          {profile.uploading && progress > 0 ? (
            <ProgressRing color="white" progress={progress} size={36} />
          ) : (
            <SmallCircleButton accessibilityLabel={label} name="camera" onPress={upload} />
          )}
        </View>
      </View>
    </LabeledComponent>
  );
});
