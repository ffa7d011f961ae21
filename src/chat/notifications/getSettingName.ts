import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';

/** The server may have settings that this app has no name for. */
export function getSettingName(name: string): string {
  return serviceLocator.i18n.tf(`notificationSettings.${name}`, name, { TENANT });
}
