/*
 * Hosts the password reset in a modal and shows one of three steps, as the store's `currentStep`
 * says. The route's parameters choose the step to begin with; after that, a mail sent from the
 * first step leads to the second. The store is given `close` too, since it leaves the screen by
 * itself when the server refuses further mails.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { ModalContainer } from '@/kit/sheets/ModalContainer';
import { CredentialsForm } from '../../CredentialsForm';
import { createResetPasswordStore } from './createResetPasswordStore';
import { EmailSended } from './EmailSended';
import { InputPasswordStep } from './InputPasswordStep';
import { InputUserStep } from './InputUserStep';

const styles = themedStyleSheet({
  frame: ['bgPrimaryBackgroundHighlight', 'alignSelfCenterMaxWidth'],
  step: [
    'flexContainer',
    'bgPrimaryBackground',
    'borderTop',
    'bcolorPrimaryBorder',
    { paddingTop: 8 },
  ],
});

/** For a member who has forgotten the password: by name first, then by the link in the mail. */
export default observer(function ResetPasswordScreen({ route }: RouteScreenProps<'ResetPassword'>) {
  const { username, code } = route.params ?? {};
  const close = useCloseOnce();
  // Created on the first render only, so what was typed outlives later renders.
  const [store] = useState(() => createResetPasswordStore(close));
  // A link needs both parts: with a name but no code, the member starts at the name. New
  // parameters run this again and move the same store on.
  useEffect(() => {
    if (username && code) store.navToInputPassword(username, code);
    else store.navToInputUser();
  }, [store, username, code]);

  return (
    <ModalContainer
      contentContainer={styles.frame}
      marginTop={20}
      onPressBack={close}
      title={store.title}
    >
      <View style={styles.step}>
        <CredentialsForm>
          {store.currentStep === 'inputUser' && <InputUserStep store={store} />}
          {store.currentStep === 'emailSended' && <EmailSended store={store} />}
          {store.currentStep === 'inputPassword' && (
            <InputPasswordStep close={close} store={store} />
          )}
        </CredentialsForm>
      </View>
    </ModalContainer>
  );
});
