/*
 * Puts the login form on a full-screen modal with a way back, asking for username and password
 * both.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ModalFullScreen } from '@/kit/screens/ModalFullScreen';
import { LoginForm } from './LoginForm';

export default function LoginScreen() {
  return (
    <ModalFullScreen back title={serviceLocator.i18n.t('auth.login')}>
      <LoginForm />
    </ModalFullScreen>
  );
}
