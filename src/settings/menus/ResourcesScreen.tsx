/*
 * Lists the network's legal pages and its help, contact and status links as rows under two
 * headings, whose titles are set in capitals. A row here opens an address through the openURL
 * service instead of a screen, so no navigation is needed and no route is checked.
 */
import { VELMS_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Screen } from '@/kit/screens/Screen';
import { statusPage } from '../../../build.config';
import { MenuList } from './MenuList';
import { navigateToHelp } from './navigateToHelp';

/** What the network has to say about itself, and where it helps. */
export default function ResourcesScreen() {
  const { i18n, resolve } = serviceLocator;
  // Gives back a handler, so the service is looked up on the press and not while rendering.
  const open = (url: string) => () => resolve('openURL').open(url);
  // The name is appended to the base address: 'terms' becomes VELMS_URI followed by 'p/terms'.
  const openPage = (name: string) => open(`${VELMS_URI}p/${name}`);
  return (
    <Screen scroll>
      <MenuList
        options={[
          { title: i18n.t('settings.about.title').toUpperCase() },
          { title: i18n.t('settings.about.rights'), onPress: openPage('billofrights') },
          { title: i18n.t('settings.about.terms'), onPress: openPage('terms') },
          { title: i18n.t('settings.about.privacy'), onPress: openPage('privacy') },
          { title: i18n.t('settings.about.dmca'), onPress: openPage('dmca') },
          { title: i18n.t('settings.support.title').toUpperCase() },
          { title: i18n.t('settings.support.help'), onPress: navigateToHelp },
          { title: i18n.t('settings.support.contact'), onPress: openPage('contact') },
          { title: i18n.t('settings.support.status'), onPress: open(statusPage) },
        ]}
      />
    </Screen>
  );
}
