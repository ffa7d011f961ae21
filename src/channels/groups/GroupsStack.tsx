import type { RouteParams } from '@/frame/navigation/routes';
import { ScreenStack, type StackRoutes } from '@/frame/navigation/ScreenStack';

/** The section of the groups. A group that is opened from it stays above the tab bar. */
export default function GroupsStack() {
  return <ScreenStack routes={routes} />;
}

const routes: StackRoutes = {
  GroupsList: { initialParams: { showTopBar: true } },
  // Also above the app: here, who has posted in a group that they open is back in it.
  GroupsDiscovery: {},
  GroupsManage: {},
  // A group that is open already is gone back to.
  GroupView: {
    getId: ({ params }) => {
      const { guid, group } = (params ?? {}) as RouteParams['GroupView'];
      return guid || group?.guid;
    },
  },
};
