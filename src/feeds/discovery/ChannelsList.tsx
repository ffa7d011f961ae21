/*
 * Lists channels to discover, under a header that the caller passes in. Which endpoint is asked,
 * under which key its rows stand and how they become user models is settled once, when the module
 * loads, by IS_TENANT. The list takes that choice as props and draws each model through a row that
 * first asks the block list.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { ReactElement, Ref } from 'react';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { ChannelListItem } from '@/kit/channels/ChannelListItem';
import { OffsetList, type OffsetListHandle } from '@/kit/lists/OffsetList';
import type { EntityRecord } from '@/models/entities/records';
import { UserModel } from '@/models/entities/UserModel';
import { copyReferrer } from '@/models/services/copyReferrer';

import { EmptyMessage } from './EmptyMessage';

/** A tenant's network is small enough to list everybody. */
const source = IS_TENANT
  ? {
      fetchEndpoint: 'api/v3/multi-tenant/lists/user',
      endpointData: 'data',
      // Here each row wraps its user in an entity; the other endpoint lists the users themselves.
      map: (rows: { entity: EntityRecord }[]) =>
        rows.map(({ entity }) => UserModel.checkOrCreate(entity)),
    }
  : {
      fetchEndpoint: 'api/v3/subscriptions/relational/subscriptions-of-subscriptions',
      endpointData: 'users',
      map: (rows: EntityRecord[]) => rows.map((user) => UserModel.checkOrCreate(user)),
    };

interface ChannelsListProps {
  header: ReactElement;
  ref: Ref<OffsetListHandle>;
}

/** The channels that those whom the member follows follow themselves. */
export const ChannelsList = ({ header, ref }: ChannelsListProps) => (
  <OffsetList
    {...source}
    ref={ref}
    ListEmptyComponent={
      <EmptyMessage
        buttonText="Copy invite link"
        icon="profile"
        onPress={copyReferrer}
        subtitle="There are no channels to recommend for you yet. Check back later for personalized recommendations."
        title="Get ready for exploration"
      />
    }
    header={header}
    offsetPagination
    renderItem={renderChannel}
    sticky
  />
);

/**
 * It stands outside the component, so the list gets the same function at every render.
 */
const renderChannel = ({ item }: { item: UserModel }) => <ChannelRow channel={item} />;

const ChannelRow = observer(function ChannelRow({ channel }: { channel: UserModel }) {
  const navigation = useNavigation<AppNavigation>();
  // This must come after the hook, which React expects at every render. A blocked channel keeps
  // its place in the data but draws nothing: of 12 rows with 2 blocked, 10 show.
  if (serviceLocator.resolve('blockList').has(channel.guid)) return null;
  return <ChannelListItem borderless channel={channel} navigation={navigation} />;
});
