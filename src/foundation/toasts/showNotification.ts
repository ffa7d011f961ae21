/*
 * Lets any code show a toast without knowing what draws it. The app registers one drawing
 * function, which is kept for the whole module. Each call then merges the fixed look, the icon of
 * the type and its own message, and passes the result on.
 */
import { serviceLocator } from '../container/serviceLocator';

const ICONS = {
  success: { iconColor: '#59A05E', iconFamily: 'Ionicons', iconName: 'checkmark' },
  warning: { iconColor: '#D49538', iconFamily: 'Ionicons', iconName: 'warning' },
  info: { iconColor: '#5282A7', iconFamily: 'EvilIcons', iconName: 'exclamation' },
  danger: {
    iconColor: '#CA4A34',
    iconFamily: 'MaterialCommunityIcons',
    iconName: 'alert-octagon',
  },
} as const;

const LOOK = {
  hideAccent: true,
  allowFontScaling: false,
  closeIconSize: 18,
  iconSize: 24,
  messageProps: { fontFamily: 'Roboto_500Medium', fontSize: 15 },
  toastStyles: { borderRadius: 4 },
  shadow: {
    shadowColor: '#000000',
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.5,
    shadowRadius: 2,
    elevation: 4,
  },
} as const;

/**
 * A new entry in the icon table is at once a valid type.
 */
export type ToastType = keyof typeof ICONS;

type Icon = (typeof ICONS)[ToastType];

/** What the toast layer draws. */
export type Toast = typeof LOOK &
  Partial<Icon> & {
    message: string;
    subMessage?: string;
    /** In milliseconds. */
    duration: number;
    shouldVibrate: boolean;
    onPress?: () => void;
    closeIconColor?: string;
  };

/**
 * There is one layer at a time: registering again replaces the earlier function.
 */
let showToast: ((toast: Toast) => void) | undefined;

/** To be told by the app how it shows toasts. */
export function registerToast(show: (toast: Toast) => void): void {
  showToast = show;
}

/** Shows a toast; one that comes before the app has been drawn is lost. */
export function showNotification(
  message: string,
  type: ToastType = 'info',
  duration = 2800,
  subMessage?: string,
  shouldVibrate = false,
  onPress?: () => void,
): void {
  // Without a registered function the argument is not evaluated either, so an early call does not
  // need the styles.
  showToast?.({
    ...LOOK,
    ...ICONS[type],
    message,
    subMessage,
    duration,
    shouldVibrate,
    onPress,
    closeIconColor: serviceLocator.styles.getColor('SecondaryText'),
  });
}
