/*
 * Lets the member publish now or at a chosen time. The custom row opens a modal with
 * SchedulePicker, whose date comes back here and is checked before it goes into the compose store.
 * Which row is marked follows from the store's time alone.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { upgradeToZuro } from '@/frame/navigation/upgradeToZuro';
import { MenuItemOption } from '@/kit/menus/MenuItemOption';
import { BottomSheetModal, type BottomSheetModalControls } from '@/kit/sheets/BottomSheetModal';
import { B1 } from '@/kit/typography/texts';
import { BaseModel } from '@/models/entities/BaseModel';
import { useCurrentUser } from '@/network/sessions/useCurrentUser';

import { useComposeContext } from '../store/ComposeContext';
import { PosterScreen } from './PosterScreen';
import { SchedulePicker } from './SchedulePicker';

/** When the post comes out. */
export const ScheduleSelector = observer(function ScheduleSelector() {
  const { i18n } = serviceLocator;
  const store = useComposeContext();
  const user = useCurrentUser();
  const picker = useRef<BottomSheetModalControls>(null);
  // A time that does not count as scheduled is treated as none: the first row is marked and the
  // picker starts from the present.
  const time = BaseModel.isScheduled(store?.time_created) ? store?.time_created : undefined;

  // Outside a tenant, a member without zuro goes through the upgrade first. The picker waits for
  // that promise, and stays shut if it rejects.
  const choose = async () => {
    if (!user?.zuro && !IS_TENANT) await upgradeToZuro();
    picker.current?.present();
  };
  // The picker closes either way. A date that isScheduled refuses leaves the store's time as it
  // was and brings up the warning; an accepted one is stored in milliseconds.
  const select = (date: Date) => {
    picker.current?.dismiss();
    if (BaseModel.isScheduled(date)) store?.setTimeCreated(date.getTime());
    else showNotification(i18n.t('capture.scheduleError'), 'warning', 3000);
  };

  return (
    <PosterScreen title="Schedule">
      <B1 color="secondary" horizontal="L" vertical="M">
        {i18n.t('activity.scheduled')}
      </B1>
      <MenuItemOption
        // Without a time an edited post would keep the one that it has.
        onPress={() => store?.setTimeCreated(store.isEdit ? Date.now() : undefined)}
        selected={!time}
        title={i18n.t('now')}
      />
      <MenuItemOption
        label={time ? i18n.date(time, 'calendar') : undefined}
        noBorderTop
        onPress={() => void choose()}
        selected={Boolean(time)}
        title={i18n.t('capture.customTime')}
      />
      <BottomSheetModal ref={picker} accessibilityLabel={i18n.t('capture.customTime')} hasList>
        <SchedulePicker date={time} onDateSelected={select} />
      </BottomSheetModal>
    </PosterScreen>
  );
});
