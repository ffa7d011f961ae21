/*
 * Lists the sessions of the member and lets each be ended from its row. A row sends the deletion
 * through deliver, which can consult the same list to learn whether it took effect. After a
 * success the row calls the screen's fetch, so what is shown comes from the server and is not
 * edited locally.
 */
import { observer } from 'mobx-react-lite';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Column } from '@/kit/layout/Column';
import { Item } from '@/kit/layout/Item';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { ScreenSection } from '@/kit/screens/ScreenSection';
import { B1, B3, H3, H4 } from '@/kit/typography/texts';
import { deliver } from '@/network/changes/deliver';
import { buildUrl } from '@/network/rest/buildUrl';
import { useApiFetch } from '@/network/rest/useApiFetch';

interface Device {
  id: string;
  platform: string;
  ip: string;
  /** In seconds. */
  last_active: number;
}

/**
 * Without sessions the screen shows no rows, and revoke reads the list as empty.
 */
interface DeviceList {
  sessions?: Device[];
}

const LIST_PATH = 'api/v3/sessions/common-sessions/all';

/** Where the member is signed in, to be ended from here. */
export default observer(function DeviceScreen() {
  const { i18n } = serviceLocator;
  const { result, loading, error, fetch } = useApiFetch<DeviceList>(LIST_PATH, {
    dataField: 'sessions',
    retry: 0,
  });
  return (
    <Screen safe scroll edges={['bottom']}>
      {Boolean(error) && (
        <H3 align="center" color="secondary" top="XL">
          {`${i18n.t('sorry')} ${i18n.t('cantLoad')}`}
        </H3>
      )}
      {loading ? (
        <CenteredLoading />
      ) : (
        <ScreenSection top="XL">
          <B1 bottom="M">{i18n.t('settings.sessionsOpened', { TENANT })}</B1>
          {result?.sessions?.map((device) => (
            <DeviceRow key={device.id} device={device} onRevoked={fetch} />
          ))}
        </ScreenSection>
      )}
    </Screen>
  );
});

interface DeviceRowProps {
  device: Device;
  onRevoked: () => Promise<unknown>;
}

function DeviceRow({ device, onRevoked }: DeviceRowProps) {
  const { i18n } = serviceLocator;
  // The promise spans both the deletion and the reload of the list.
  const revokeOnce = useSingleTap(async () => {
    try {
      await revoke(device);
    } catch (failure) {
      // A handled failure has been told already, such as an address still to be confirmed, and a
      // second message would only repeat it.
      if (!isHandled(failure)) showNotification(i18n.t('errorMessage'), 'danger');
      return;
    }
    // The session is gone by now, so a failed reload must not look like a failed revocation.
    await onRevoked().catch(() => undefined);
  });
  // The time arrives in seconds and the date is built from milliseconds: 1700000000 becomes
  // 1700000000000.
  return (
    <Item noPadding>
      <Column flex right="XS" vertical="M">
        <H4>{device.platform}</H4>
        <B3 top="XS">{device.ip}</B3>
        <B3 top="XXS">
          {'Last accessed on '}
          <B3 font="medium">{i18n.date(device.last_active * 1000)}</B3>
        </B3>
      </Column>
      <Button
        accessibilityLabel={`${i18n.t('revoke')}: ${device.platform}`}
        align="center"
        mode="solid"
        onPress={revokeOnce}
        size="tiny"
        spinner
        type="warning"
      >
        {i18n.t('revoke')}
      </Button>
    </Item>
  );
}

/**
 * Gives deliver two functions: one that sends the deletion, and one that finds out whether it has
 * been done.
 */
async function revoke({ id, platform }: Device): Promise<void> {
  const { api } = serviceLocator;
  await deliver(
    async () => {
      await api.delete(buildUrl('api/v3/sessions/common-sessions/session', { id, platform }));
      return true;
    },
    async () => {
      // True means that the id is no longer listed, undefined that it still is. If b was to go and
      // the list holds only a, the deletion has worked even though its answer never came.
      const { sessions = [] } = await api.get<DeviceList>(LIST_PATH);
      return sessions.some((each) => each.id === id) ? undefined : true;
    },
  );
}
