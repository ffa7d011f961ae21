import { Vibration } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { toast as addToast, Toaster } from 'sonner-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FONT_FAMILY } from '@/foundation/styles/tokens';
import type { Toast } from '@/foundation/toasts/showNotification';
import { Glyph, type GlyphProps } from '@/kit/icons/Glyph';
import { IconButton } from '@/kit/icons/IconButton';

const OFFSET = 20;
const MOST_TOASTS = 5;

const GLYPHS: Record<NonNullable<Toast['iconName']>, Pick<GlyphProps, 'font' | 'code'>> = {
  checkmark: { font: 'ionicon', code: 0xf21d },
  warning: { font: 'ionicon', code: 0xf628 },
  exclamation: { font: 'evilicon', code: 0xf115 },
  'alert-octagon': { font: 'material-community', code: 0xf0029 },
};

let lastId = 0;

export function showToast(toast: Toast): void {
  if (toast.shouldVibrate) Vibration.vibrate();
  const id = ++lastId;
  addToast(toast.message, {
    id,
    description: toast.subMessage,
    duration: toast.duration,
    onPress: toast.onPress,
    icon: toast.iconName && (
      <Glyph {...GLYPHS[toast.iconName]} color={toast.iconColor} size={toast.iconSize} />
    ),
    close: (
      <IconButton
        accessibilityLabel={serviceLocator.i18n.t('close')}
        color="SecondaryText"
        name="close"
        onPress={() => addToast.dismiss(id)}
        size={toast.closeIconSize}
      />
    ),
    styles: { toast: { ...toast.toastStyles, ...toast.shadow }, title: toast.messageProps },
    allowFontScaling: toast.allowFontScaling,
  });
}

export function ToastLayer() {
  const { styles } = serviceLocator;
  const { top } = useSafeAreaInsets();
  const color = styles.getColor('PrimaryText');
  return (
    <Toaster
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
