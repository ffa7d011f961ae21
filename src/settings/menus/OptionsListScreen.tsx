import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Screen } from '@/kit/screens/Screen';
import { MenuList } from './MenuList';

/** A menu that is nothing but its rows. */
export default function OptionsListScreen({ navigation, route }: RouteScreenProps<'Account'>) {
  return (
    <Screen scroll>
      <MenuList options={route.params?.options(navigation) ?? []} />
    </Screen>
  );
}
