/*
 * Shows a password field with a button in the header, and hands the password to the caller once
 * the server has accepted it. What is typed goes into a store made for this screen, which runs the
 * check and reports back through the callback given here. That callback closes the screen and then
 * calls onConfirm. The observer wrapper redraws the screen when the store's password, error or
 * busy flag changes.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { Button } from '@/kit/buttons/Button';
import { PasswordInput } from '@/kit/inputs/PasswordInput';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { LiveText } from '@/kit/typography/LiveText';
import { B1 } from '@/kit/typography/texts';
import { CredentialsForm } from '../CredentialsForm';
import { createPasswordConfirmStore } from './createPasswordConfirmStore';

const styles = themedStyleSheet({ text: ['colorPrimaryText'] });

/** Asks for the password of the account before something that cannot be undone. */
export default observer(function PasswordConfirmScreen({
  route,
}: RouteScreenProps<'PasswordConfirmation'>) {
  const { i18n } = serviceLocator;
  // The params may be missing altogether: the title then falls back to the translated default and
  // nobody is told of the result.
  const { title = i18n.t('auth.confirmpassword'), onConfirm } = route.params ?? {};
  const close = useCloseOnce();
  // The initializer runs on the first render alone, so typed text outlives redraws. It also means
  // that the callback keeps the onConfirm and close of that first render.
  const [store] = useState(() =>
    createPasswordConfirmStore((password) => {
      // First, so that whoever asked goes on from their own screen.
      if (close()) onConfirm?.(password);
    }),
  );

  // The header button and the keyboard's submit key share store.submit, whose busy check stops a
  // second request whichever comes first.
  return (
    <Screen safe>
      <ScreenHeader
        back
        extra={
          <Button
            loading={store.inProgress}
            mode="flat"
            onPress={store.submit}
            size="small"
            type="action"
          >
            {i18n.t('continue')}
          </Button>
        }
        title={title}
        titleType="H3"
      />
      <CredentialsForm>
        {store.error && (
          <LiveText>
            <B1 align="center" color="danger" top="L">
              {i18n.t('auth.invalidPassword')}
            </B1>
          </LiveText>
        )}
        <B1 color="secondary" horizontal="L" vertical="XL">
          {i18n.t('auth.confirmPasswordModal')}
        </B1>
        <PasswordInput
          autoComplete="current-password"
          autoFocus
          labelStyle={styles.text}
          onChangeText={store.setPassword}
          onSubmitEditing={() => void store.submit()}
          testID="confirmPasswordInput"
          textContentType="password"
          value={store.password}
        />
      </CredentialsForm>
    </Screen>
  );
});
