import { StackActions } from '@react-navigation/native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { ChannelListItem } from '@/kit/channels/ChannelListItem';
import { useRemade } from '@/kit/layout/useRemade';
import type { EntityRecord } from '@/models/entities/records';
import { UserModel } from '@/models/entities/UserModel';
import { useStores } from '@/models/stores/useStores';

interface SearchedChannelProps {
  channel: UserModel | EntityRecord;
  index: number;
  navigation: Pick<AppNavigation, 'goBack'>;
}

/** The search gives way to the channel that is tapped, and keeps it for the next time. */
export function SearchedChannel({ channel, index, navigation }: SearchedChannelProps) {
  const { searchBar } = useStores();
  const model = useRemade(() => UserModel.checkOrCreate(channel), [channel]);
  const close = () => {
    searchBar.searchBarItemTap(model);
    navigation.goBack();
  };
  return (
    <ChannelListItem
      borderless
      channel={model}
      hideButtons
      navigation={screenBelow}
      onUserTap={close}
      testID={`suggestedUser${index}`}
    />
  );
}

/** The search itself has gone when the channel opens. */
const screenBelow = {
  push: (name: string, params?: object) =>
    serviceLocator.navigation.dispatch(StackActions.push(name, params)),
} as Pick<AppNavigation, 'push'>;
