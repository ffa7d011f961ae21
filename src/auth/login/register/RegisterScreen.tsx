/*
 * Puts the registration form into a full-screen modal with a way back and the tenant's name for
 * its title.
 */
import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ModalFullScreen } from '@/kit/screens/ModalFullScreen';
import { RegisterForm } from './RegisterForm';

export default function RegisterScreen() {
  return (
    <ModalFullScreen back title={serviceLocator.i18n.t('auth.createChannel', { TENANT })}>
      <RegisterForm />
    </ModalFullScreen>
  );
}
