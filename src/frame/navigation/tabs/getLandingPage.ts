import { LANDING_PAGE_LOGGED_IN } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';

/** The id of the section that the app opens on. */
export function getLandingPage(): string {
  const tenant = serviceLocator.config.getSettings()?.tenant;
  return tenant?.logged_in_landing_page_id_mobile || LANDING_PAGE_LOGGED_IN;
}
