/*
 * Lets a member type another e-mail address and saves it through the settings API. The field
 * starts with the address the server has, and the confirm button checks the input, sends it,
 * closes the screen and then tells the caller through the route's onSubmit. When the check or the
 * request fails, the screen stays open with what was typed.
 */
import { useEffect, useState } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';

import { IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { getEmailError } from '@/kit/inputs/getEmailError';
import { Column } from '@/kit/layout/Column';
import { KeyboardSpacingView } from '@/kit/layout/KeyboardSpacingView';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { CodeConfirmScreen } from '../codes/CodeConfirmScreen';

const styles = themedStyleSheet({ footer: ['bgPrimaryBackground'] });

/** Replaces an e-mail address that was mistyped at the registration. */
export default function ChangeEmailScreen({ route }: RouteScreenProps<'ChangeEmail'>) {
  const { i18n, log, resolve } = serviceLocator;
  const close = useCloseOnce();
  const [email, setEmail] = useState('');

  // The update looks at the field as it is when the reply arrives, not as it was when the request
  // began. With "new@" typed by then, "new@" stays; an empty field gets the stored address, even
  // if it was typed in and cleared. A failure is only logged, since the field can be filled by
  // hand.
  useEffect(() => {
    resolve('settingsApi')
      .getSettings()
      // Whoever types already knows better.
      .then(({ channel }) => setEmail((typed) => typed || channel.email))
      .catch((failure: unknown) => log.error('[ChangeEmail]', failure));
  }, [log, resolve]);

  const confirm = useSingleTap(async () => {
    // Checked before the request, so an address that is malformed never reaches the server.
    if (getEmailError(email)) {
      showNotification('Please enter a valid email', 'danger');
      return;
    }
    try {
      await resolve('settingsApi').changeEmail(email);
    } catch (failure) {
      // A handled failure gets no second message here. Either way the return keeps the screen
      // open.
      if (!isHandled(failure)) showNotification(i18n.t('settings.errorSaving'), 'danger');
      return;
    }
    // The caller hears of the change only if this call did close the screen, and after it.
    if (close()) route.params?.onSubmit?.();
  });

  return (
    <Column flex>
      <CodeConfirmScreen
        autoComplete="email"
        description={i18n.t('auth.mistypedEmail')}
        keyboardType="email-address"
        onBack={close}
        onChangeText={setEmail}
        placeholder="New email address"
        title="Change email"
        value={email}
      />
      <KeyboardSpacingView enabled safe={IS_IOS} style={styles.footer}>
        <SafeAreaView edges={['bottom']}>
          <Button horizontal="L" onPress={confirm} size="large" spinner type="action" vertical="L">
            Confirm
          </Button>
        </SafeAreaView>
      </KeyboardSpacingView>
    </Column>
  );
}
