/*
 * Supplies ClosingForm with the texts and the action for disabling the channel, while the form
 * runs the warning, the password step and the last question.
 */
import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { ClosingForm } from './ClosingForm';

/** Hides the channel until its member comes back. */
export default function DeactivateChannelScreen({
  navigation,
}: RouteScreenProps<'DeactivateChannel'>) {
  const { config, i18n, resolve } = serviceLocator;
  // The close callback ignores the password it is given, as disable takes none here; the form
  // still asks for it first.
  return (
    <ClosingForm
      button={i18n.t('settings.disableChannelButton')}
      close={() => resolve('auth').disable()}
      description={i18n.t('settings.disableDescription', { TENANT })}
      disclaimer={config.getSettings()?.tenant?.disable_account_disclaimer}
      navigation={navigation}
      question={i18n.t('settings.disableChannelConfirm')}
      title={i18n.t('settings.disableChannel')}
    />
  );
}
