/*
 * Switches off the second factor of an account. The screen is opened with the store of the
 * two-factor settings, after the password has been confirmed and handed to that store. If an
 * authenticator app guards the account, it asks for a code; the row that confirms appears when the
 * code is long enough, or at once where codes come by text message. The store then asks the server
 * and calls back when it is done.
 */
import { observer } from 'mobx-react-lite';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { PressableLine } from '@/kit/buttons/PressableLine';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { FormScrollView } from '@/kit/screens/FormScrollView';
import { Screen } from '@/kit/screens/Screen';
import { MText } from '@/kit/typography/MText';
import { B1 } from '@/kit/typography/texts';

/**
 * The app's code must have just this length for the row to appear: 5 or 7 characters keep it
 * hidden. The length is all that is compared here; whether the code is right comes out when it is
 * sent.
 */
const CODE_LENGTH = 6;

const styles = themedStyleSheet({
  confirm: [
    'bgPrimaryBackgroundHighlight',
    'borderTop',
    'borderBottom',
    'bcolorPrimaryBorder',
    { marginTop: 35, paddingVertical: 17, paddingLeft: 22 },
  ],
  confirmText: ['colorPrimaryText', 'fontL'],
});

/** Leaves the account with its password alone. */
export default observer(function DisableTFA({ route }: RouteScreenProps<'DisableTFA'>) {
  const { i18n } = serviceLocator;
  // The code and the loading flag live in the store, not in this component. The spinner takes the
  // whole form away while a request runs, and the input finds its value again afterwards.
  const { store } = route.params;
  const close = useCloseOnce();

  // The callback runs only after a success, so a wrong code leaves the screen open for another
  // try.
  const disable = () =>
    store.disable2fa(() => {
      // Closing uncovers the settings screen, which observes the same store and so no longer
      // offers to switch anything off.
      close();
      showNotification(i18n.t('settings.TFADisabled'));
    });

  return (
    <Screen>
      {store.loading ? (
        <CenteredLoading />
      ) : (
        <FormScrollView
          // The row that a whole code brings is to be seen, too.
          bottomOffset={120}
        >
          <B1 color="secondary" horizontal="L" vertical="XL">
            {i18n.t('settings.TFADisableDesc', { TENANT })}
          </B1>
          {store.appAuthEnabled && (
            <InputContainer
              autoComplete="one-time-code"
              autofocus
              keyboardType="number-pad"
              onChangeText={store.setAppCode}
              placeholder={i18n.t('settings.TFAEnterCode')}
              value={store.appCode}
            />
          )}
          {(store.smsAuthEnabled || store.appCode.length === CODE_LENGTH) && (
            <PressableLine onPress={disable} style={styles.confirm}>
              <MText style={styles.confirmText}>{i18n.t('settings.TFADisableYes')}</MText>
            </PressableLine>
          )}
        </FormScrollView>
      )}
    </Screen>
  );
});
