/*
 * Draws the bar beneath the camera in its two forms: the choice between photo and video, and the
 * question whether to keep what was taken. Both read the capture store as observers and call its
 * methods, and they share one frame that minds the lower edge of the device.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { useIsPortrait } from '@/kit/layout/useIsPortrait';
import { MText } from '@/kit/typography/MText';
import { isVideo } from '@/media/services/MediaObject';

import type { CaptureStore } from './createCaptureStore';

const styles = themedStyleSheet({
  bar: [
    'rowJustifySpaceBetween',
    'alignCenter',
    { backgroundColor: 'black', paddingHorizontal: 50, paddingTop: 10, minHeight: 50 },
  ],
  tab: ['padding2x'],
  text: ['fontL', 'fontMedium', { color: 'white', textTransform: 'uppercase' }],
  active: ['colorLink'],
});

/**
 * The inset of the device replaces the padding and is not added to it: an inset of 34 gives 34,
 * none gives 16.
 */
function Bar({ children, role }: { children: ReactNode; role?: 'tablist' }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View accessibilityRole={role} style={[styles.bar, { paddingBottom: bottom || 16 }]}>
      {children}
    </View>
  );
}

interface BarProps {
  store: CaptureStore;
}

/** What the camera takes, where the member has the choice. */
export const CameraScreenBottomBar = observer(function CameraScreenBottomBar({ store }: BarProps) {
  // The hook runs before the early return, as hooks must on every render. Held sideways, the bar
  // gives way, and the mode stays as it is.
  const isPortrait = useIsPortrait();
  if (!store.canSwitch || !isPortrait) return null;
  // Hiding the video tab leaves the photo tab standing alone; the mode itself is not touched here.
  const { i18n, permissions } = serviceLocator;
  return (
    <Bar role="tablist">
      <TabButton active={store.mode === 'photo'} onPress={() => store.showPhoto()}>
        {i18n.t('capture.photo')}
      </TabButton>
      {!permissions.shouldHideUploadVideo() && (
        <TabButton active={store.mode === 'video'} onPress={() => store.showVideo()}>
          {i18n.t('capture.video')}
        </TabButton>
      )}
    </Bar>
  );
});

interface TabButtonProps {
  active: boolean;
  onPress: () => void;
  children: string;
}

/**
 * The selected state goes to screen readers through `aria-selected`, as the colour alone would not
 * reach them.
 */
const TabButton = ({ active, onPress, children }: TabButtonProps) => (
  <Pressable accessibilityRole="tab" aria-selected={active} onPress={onPress} style={styles.tab}>
    <MText style={[styles.text, active && styles.active]}>{children}</MText>
  </Pressable>
);

/** Whether the member likes what they have taken. */
export const BottomBarMediaConfirm = observer(function BottomBarMediaConfirm({ store }: BarProps) {
  // After the hand-over the button is disabled, so the same media cannot be sent from here twice,
  // and while `extracting` is true it shows that work is going on. Without media the label falls
  // back to that of a photo, since `isVideo` is not asked about nothing.
  const { i18n } = serviceLocator;
  return (
    <Bar>
      <Button align="center" color="white" mode="flat" onPress={() => store.retake()} size="small">
        {i18n.t('capture.retake')}
      </Button>
      <Button
        align="center"
        disabled={store.isHandedOver}
        loading={store.extracting}
        onPress={() => store.confirm()}
        size="small"
        type="action"
      >
        {i18n.t(store.media && isVideo(store.media) ? 'capture.useVideo' : 'capture.usePhoto')}
      </Button>
    </Bar>
  );
});
