import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { ModalContainer } from '@/kit/sheets/ModalContainer';
import { useCloseOnce } from '../useCloseOnce';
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
      <LoginForm
        onLogin={() => {
          onLogin?.();
          close();
        }}
        relogin
        sessionIndex={sessionIndex}
      />
    </ModalContainer>
  );
}
