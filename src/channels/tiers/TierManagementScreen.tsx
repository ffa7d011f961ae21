/*
 * Puts the tier list on a scrolling screen of its own, where a press opens a tier for editing.
 */
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Screen } from '@/kit/screens/Screen';
import { TierManagement } from './TierManagement';

export default function TierManagementScreen({
  navigation,
}: RouteScreenProps<'TierManagementScreen'>) {
  return (
    <Screen scroll>
      <TierManagement navigation={navigation} />
    </Screen>
  );
}
