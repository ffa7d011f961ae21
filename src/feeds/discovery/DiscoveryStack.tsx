import { POST_ROUTES, ScreenStack, type StackRoutes } from '@/frame/navigation/ScreenStack';
import { getScreen } from '@/frame/navigation/screens';

/** The discovery section. What is opened from it stays above the tab bar. */
export default function DiscoveryStack() {
  return <ScreenStack routes={getRoutes()} />;
}

const getRoutes = (): StackRoutes => ({
  Discovery: { screen: getScreen('DiscoveryV2Screen') },
  DiscoverySearch: {},
  ...POST_ROUTES,
  Onboarding: {},
});
