import { observer } from 'mobx-react-lite';
import { Keyboard, View } from 'react-native';

import { IS_IPAD, IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { findScreen } from '@/frame/navigation/screens';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { IconButton } from '@/kit/icons/IconButton';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

import type { ComposeStore } from '../store/createComposeStore';

const styles = themedStyleSheet({
  bar: ['rowJustifyStart', 'alignCenter', 'paddingHorizontal4x', { height: 70, gap: 20 }],
});

interface ComposeBottomBarProps {
  store: ComposeStore;
  onSupervelm: () => void;
}

/** What can be added to a post. */
export const ComposeBottomBar = observer(function ComposeBottomBar({
  store,
  onSupervelm,
}: ComposeBottomBarProps) {
  const { i18n, navigation } = serviceLocator;
  const { allowedMode, isEdit, isSupervelmReply, supervelmRequest } = store;
  const pick = useSingleTap(() => store.selectFromGallery(allowedMode));
  const openCamera = () => {
    Keyboard.dismiss();
    navigation.navigate('Capture', {
      mode: allowedMode ?? undefined,
      onMediaConfirmed: (media) => store.onMediaFromCamera(media),
    });
  };
  const canOffer = !isSupervelmReply && !IS_IPAD && !IS_TENANT && findScreen('SupervelmCompose');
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
      {!isEdit && findScreen('Capture') && (
        <IconButton
          accessibilityLabel={i18n.t('capture.takePhoto')}
          name="camera"
          onPress={openCamera}
          size="large"
        />
      )}
      {canOffer && (
        <IconButton
          accessibilityLabel={i18n.t('supervelm.supervelm')}
          color={supervelmRequest ? 'Link' : undefined}
          name="supervelm"
          onPress={onSupervelm}
          size="large"
        />
      )}
    </View>
  );
});
