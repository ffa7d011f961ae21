import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { TopBarButtonTabBar } from '@/kit/topbar/TopBarButtonTabBar';
import type { NotificationsStore } from './createNotificationsStore';
import { FILTERS, type FilterId, toFilter } from './filters';

const styles = themedStyleSheet({ bar: ['alignSelfCenterMaxWidth'] });

interface NotificationsFilterBarProps {
  store: NotificationsStore;
  /** For a second tap on the filter that is on. */
  refresh: () => void;
}

/** Narrows the list of notifications to one kind. */
export const NotificationsFilterBar = observer(function NotificationsFilterBar({
  store,
  refresh,
}: NotificationsFilterBarProps) {
  const current = store.filter || 'all';
  const choose = (id: FilterId) => {
    if (id === current) refresh();
    else store.setFilter(toFilter(id));
  };
  return (
    <View style={styles.bar}>
      <TopBarButtonTabBar
        buttonCmp="Touchable"
        current={current}
        onChange={choose}
        tabs={FILTERS.map(({ id, icon }) => ({
          id,
          icon: { name: icon, subtitle: serviceLocator.i18n.t(`notification.filters.${id}`) },
        }))}
      />
    </View>
  );
});
