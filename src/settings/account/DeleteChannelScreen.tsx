/*
 * Supplies ClosingForm with the texts and the action for deleting the account, while the form
 * decides when that action runs.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { ClosingForm } from './ClosingForm';

/** Ends the account, its channel and all that it has written. */
export default function DeleteChannelScreen({ navigation }: RouteScreenProps<'DeleteChannel'>) {
  const { config, i18n, resolve } = serviceLocator;
  // Unlike deactivation, the password typed on the confirmation screen is passed on, and goes out
  // with the delete call.
  return (
    <ClosingForm
      button={i18n.t('settings.deleteChannelButton')}
      close={(password) => resolve('auth').delete(password)}
      description={i18n.t('settings.deleteDescription')}
      disclaimer={config.getSettings()?.tenant?.delete_account_disclaimer}
      navigation={navigation}
      question={i18n.t('settings.deleteChannelConfirm')}
      title={i18n.t('settings.deleteChannel')}
    />
  );
}
