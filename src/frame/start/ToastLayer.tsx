import type { PropsWithChildren } from 'react';
import { Platform, Vibration, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FullWindowOverlay } from 'react-native-screens';
import { toast as addToast, Toaster } from 'sonner-native';

import { IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FONT_FAMILY } from '@/foundation/styles/tokens';
import type { Toast } from '@/foundation/toasts/showNotification';
import { getHitSlop } from '@/kit/buttons/getHitSlop';
import { Glyph } from '@/kit/icons/Glyph';
import type { IconName } from '@/kit/icons/ICON_MAP';
import { IconButton } from '@/kit/icons/IconButton';
import { announce } from '@/platform/announcement';

const OFFSET = 20;
const MOST_TOASTS = 5;

const ICONS: Record<NonNullable<Toast['iconName']>, IconName> = {
  checkmark: 'checkmark',
  warning: 'warning-triangle',
  exclamation: 'exclamation',
  'alert-octagon': 'alert-octagon',
};

export function showToast(toast: Toast): void {
  if (toast.shouldVibrate) Vibration.vibrate();
  announce([toast.message, toast.subMessage].filter(Boolean).join('\n'));
  // Who is told the same again sees the toast move, instead of one more that covers the screen.
  const id = `${toast.message}\n${toast.subMessage ?? ''}`;
  const dismiss = () => addToast.dismiss(id);
  // The toast itself is a gesture, which only another one keeps from taking the tap for its own.
  const tapOnClose = Gesture.Tap()
    .hitSlop(getHitSlop(toast.closeIconSize))
    .runOnJS(true)
    // In a browser the button hears of it, too, and later: what lies behind would get the click.
    .onEnd(() => Platform.OS !== 'web' && dismiss());
  addToast(toast.message, {
    id,
    description: toast.subMessage,
    duration: toast.duration,
    onPress: () => {
      if (!toast.onPress) return;
      // It would cover the header of the screen that the tap opens.
      dismiss();
      toast.onPress();
    },
    icon: toast.iconName && (
      <Glyph color={toast.iconColor} name={ICONS[toast.iconName]} size={toast.iconSize} />
    ),
    close: (
      <GestureDetector gesture={tapOnClose}>
        <View collapsable={false}>
          <IconButton
            accessibilityLabel={serviceLocator.i18n.t('close')}
            color="SecondaryText"
            name="close"
            onPress={dismiss}
            size={toast.closeIconSize}
          />
        </View>
      </GestureDetector>
    ),
    styles: { toast: { ...toast.toastStyles, ...toast.shadow }, title: toast.messageProps },
    allowFontScaling: toast.allowFontScaling,
  });
}

/** Above the layers of iOS itself. By default VoiceOver would reach nothing but the toast. */
const ToastWindow = ({ children }: PropsWithChildren) => (
  <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>
    {children}
  </FullWindowOverlay>
);

export function ToastLayer() {
  const { styles } = serviceLocator;
  const { top } = useSafeAreaInsets();
  const color = styles.getColor('PrimaryText');
  return (
    <Toaster
      ToasterOverlayWrapper={IS_IOS ? ToastWindow : undefined}
      autoWiggleOnUpdate="always"
      offset={top + OFFSET}
      position="top-center"
      theme={styles.theme === 0 ? 'light' : 'dark'}
      toastOptions={{
        style: { backgroundColor: styles.getColor('PrimaryBorder') },
        titleStyle: { color, fontWeight: 'normal' },
        descriptionStyle: { color, fontFamily: FONT_FAMILY.regular },
      }}
      visibleToasts={MOST_TOASTS}
    />
  );
}
