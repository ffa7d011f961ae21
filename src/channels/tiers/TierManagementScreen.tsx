import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Screen } from '@/kit/screens/Screen';
import { TierManagement, type TierManagementProps } from './TierManagement';

type TierManagementScreenProps = RouteScreenProps<'TierManagementScreen'> &
  Pick<TierManagementProps, 'tierStore'>;

export default function TierManagementScreen({
  navigation,
  route,
  tierStore,
}: TierManagementScreenProps) {
  return (
    <Screen scroll>
      <TierManagement
        navigation={navigation}
        tierStore={route.params?.useForSelection ? tierStore : undefined}
      />
    </Screen>
  );
}
