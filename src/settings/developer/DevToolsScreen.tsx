/*
 * Builds the sheet of developer options from rows that each act on their own. The server switches
 * write straight to the app storage, the address row goes through the devMode service, and the
 * push rows need this device's token. The server settings are only stored here: nothing on this
 * sheet restarts the app, which is why it says that a restart is required.
 */
import { useRef, useState } from 'react';
import { ScrollView } from 'react-native';

import { CANARY_KEY, STAGING_KEY } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Button } from '@/kit/buttons/Button';
import { Switch } from '@/kit/controls/Switch';
import { FloatingInput, type FloatingInputControls } from '@/kit/sheets/FloatingInput';
import { ModalContainer } from '@/kit/sheets/ModalContainer';
import { B1, B2, H3 } from '@/kit/typography/texts';
import { setClipboard } from '@/platform/clipboard';
import { DevToolsRow } from './DevToolsRow';
import { GrowthbookDev } from './GrowthbookDev';
import { requestPushNote } from './requestPushNote';

/** What developers and testers set: another server, test notifications, feature flags. */
export default function DevToolsScreen({ navigation }: RouteScreenProps<'DevTools'>) {
  // Without a token both push buttons are disabled, so neither copying nor sending runs with an
  // empty one.
  const pushToken = serviceLocator.resolve('push').getToken();
  const copyToken = () => {
    setClipboard(pushToken);
    showNotification('Token copied to the clipboard', 'info');
  };
  return (
    <ModalContainer
      marginTop={20}
      onPressBack={() => navigation.goBack()}
      title="Developer Options"
    >
      <ScrollView keyboardShouldPersistTaps="handled">
        <H3 horizontal="L" top="L">
          Server
        </H3>
        <ServerSwitch storageKey={STAGING_KEY} title="Staging" />
        <ServerSwitch storageKey={CANARY_KEY} title="Canary" />
        <ApiAddress />
        <B2 align="center" color="secondary" vertical="L">
          Requires Restart
        </B2>
        <DevToolsRow title="Push Notifications">
          <Button disabled={!pushToken} onPress={copyToken} size="small">
            Copy Token
          </Button>
        </DevToolsRow>
        <DevToolsRow title="Send Test Push Notifications">
          <Button disabled={!pushToken} onPress={() => requestPushNote(pushToken)} size="small">
            Send Note
          </Button>
        </DevToolsRow>
        <GrowthbookDev />
      </ScrollView>
    </ModalContainer>
  );
}

/**
 * A switch for one stored flag. It reads the storage once, when it appears, and from then on shows
 * its own state, so a change made elsewhere under the same key would not show.
 */
function ServerSwitch({ title, storageKey }: { title: string; storageKey: string }) {
  const { app } = serviceLocator.storages;
  // A key that was never set counts as off.
  const [isOn, setOn] = useState(app.getBoolean(storageKey) ?? false);
  const change = (value: boolean) => {
    app.set(storageKey, value);
    setOn(value);
  };
  return (
    <DevToolsRow title={title}>
      <Switch accessibilityLabel={title} onChange={change} value={isOn} />
    </DevToolsRow>
  );
}

/**
 * One state holds both the draft and the address in the row, so the row follows the typing.
 * Cancelling reads the address from the service again and so drops the draft.
 */
function ApiAddress() {
  const devMode = serviceLocator.resolve('devMode');
  const [address, setAddress] = useState(devMode.getApiURL());
  const input = useRef<FloatingInputControls>(null);
  const setApiURLCallback = () => {
    // A refused address leaves the input open with its text, so that the member can correct it.
    if (!devMode.setApiURL(address)) return;
    setAddress(devMode.getApiURL());
    input.current?.hide();
  };
  return (
    <>
      <DevToolsRow
        detail={<B1 color={address ? 'link' : 'tertiary'}>{address || 'Default'}</B1>}
        title="API URL"
      >
        <Button onPress={() => input.current?.show()} size="small">
          Change
        </Button>
      </DevToolsRow>
      <FloatingInput
        ref={input}
        autoCapitalize="none"
        autoCorrect={false}
        defaultValue={address || 'https://'}
        keyboardType="url"
        onCancel={() => setAddress(devMode.getApiURL())}
        onChangeText={setAddress}
        onSubmitEditing={setApiURLCallback}
        submitBehavior="submit"
        title="API URL"
      />
    </>
  );
}
