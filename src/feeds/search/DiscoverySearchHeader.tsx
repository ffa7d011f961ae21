/*
 * Draws the search field with a back button, and below it the tabs that choose what is searched.
 * It keeps no state: text and tab go to the search store from the context, and come back from
 * there as the values shown.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { IconButton } from '@/kit/icons/IconButton';
import { Row } from '@/kit/layout/Row';
import { TopbarTabbar } from '@/kit/topbar/TopbarTabbar';

import { FeedFilter } from '../lists/FeedFilter';
import { useDiscoveryV2SearchStore } from './DiscoveryV2SearchStoreContext';
import { SearchView } from './SearchView';

/**
 * Kept outside the component, so that each render passes on the same object.
 */
const filter = { marginRight: 16 };

interface DiscoverySearchHeaderProps {
  onBack: () => void;
}

/** What is searched for, and among what. */
export const DiscoverySearchHeader = observer(function DiscoverySearchHeader({
  onBack,
}: DiscoverySearchHeaderProps) {
  const { i18n } = serviceLocator;
  const store = useDiscoveryV2SearchStore();
  // Marks the current tab and also decides about the filter, which shows for "top" and "latest"
  // but not for "channels" or "groups".
  const { algorithm } = store;
  // The ids are what the store receives as its algorithm, so they have to match the values
  // compared below.
  const tabs = [
    { id: 'top', title: 'Top' },
    { id: 'latest', title: 'Latest' },
    { id: 'channels', title: i18n.t('discovery.channels') },
    { id: 'groups', title: i18n.t('discovery.filters.groups') },
  ];
  return (
    <>
      <Row align="centerStart" horizontal="M" top="S">
        <IconButton
          accessibilityLabel={i18n.t('goback')}
          color="Icon"
          name="chevron-left"
          onPress={onBack}
          right="S"
          size={32}
        />
        <SearchView
          accessibilityLabel="Discovery Search Input"
          onChangeText={(text) => store.setQuery(text)}
          value={store.query}
        />
      </Row>
      <TopbarTabbar
        current={algorithm}
        onChange={(id) => store.setAlgorithm(id)}
        right={
          (algorithm === 'top' || algorithm === 'latest') && (
            <FeedFilter containerStyles={filter} store={store} />
          )
        }
        tabs={tabs}
      />
    </>
  );
});
