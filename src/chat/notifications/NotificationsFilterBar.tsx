import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { TopBarButtonTabBar } from '@/kit/topbar/TopBarButtonTabBar';
import type { NotificationsStore } from './createNotificationsStore';
import { FILTERS, type FilterId, toFilter } from './filters';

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
    <TopBarButtonTabBar
      buttonCmp="Touchable"
      current={current}
      onChange={choose}
      tabs={FILTERS.map(({ id, icon }) => ({
        id,
        icon: { name: icon, subtitle: serviceLocator.i18n.t(`notification.filters.${id}`) },
      }))}
    />
  );
});
