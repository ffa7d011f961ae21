import { POST_ROUTES, ScreenStack, type StackRoutes } from '@/frame/navigation/ScreenStack';
import { getScreen } from '@/frame/navigation/screens';

/** The notifications section. What a notification opens stays above the tab bar. */
export default function NotificationsStack() {
  return <ScreenStack routes={getRoutes()} />;
}

const getRoutes = (): StackRoutes => ({
  Notifications: { screen: getScreen('NotificationsScreen') },
  Supervelm: {},
  SupervelmTwitterConnect: {},
  ...POST_ROUTES,
});
