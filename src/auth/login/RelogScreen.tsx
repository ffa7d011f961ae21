import { when } from 'mobx';
import { useEffect } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { tellOfRecoveryCode } from '@/frame/start/tellOfRecoveryCode';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { ModalContainer } from '@/kit/sheets/ModalContainer';
import { useIgnoredBackButton } from '../useIgnoredBackButton';
import { LoginForm } from './LoginForm';

const styles = themedStyleSheet({
  title: ['colorPrimaryText'],
  content: ['bgPrimaryBackgroundHighlight', 'alignSelfCenterMaxWidth'],
});

/** Asks the member of an expired account to sign in again. */
export default function RelogScreen({ route }: RouteScreenProps<'RelogScreen'>) {
  const { sessionIndex, onLogin, onCancel } = route.params ?? {};
  const close = useCloseOnce();
  useIgnoredBackButton();

  // Not only this form signs in: who has forgotten the password sets a new one from here, which does too.
  useEffect(() => {
    const { session } = serviceLocator;
    const account = session.getSessionForIndex(sessionIndex ?? session.activeIndex);
    const guid = account?.user.guid ?? null;
    return when(
      () => session.getSessionForGuid(guid)?.sessionExpired === false,
      () => {
        onLogin?.();
        close();
        // Another account is told once it uses the app.
        if (guid === session.guid) void tellOfRecoveryCode();
      },
    );
  }, [sessionIndex, onLogin, close]);

  return (
    <ModalContainer
      contentContainer={styles.content}
      marginTop={20}
      onPressBack={() => {
        if (close()) onCancel?.();
      }}
      title={serviceLocator.i18n.t('auth.login')}
      titleStyle={styles.title}
    >
      <LoginForm relogin sessionIndex={sessionIndex} />
    </ModalContainer>
  );
}
