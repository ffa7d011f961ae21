/*
 * Offers the selectable licenses in two groups and marks the one that the attachments of the
 * compose store hold. A tap sets the license there at once; the button at the top just leaves the
 * screen.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MenuItemOption } from '@/kit/menus/MenuItemOption';
import { MenuSubtitle } from '@/kit/menus/MenuSubtitle';
import { B1 } from '@/kit/typography/texts';
import { LICENSES } from '@/models/entities/licenses';

import { useComposeContext } from '../store/ComposeContext';
import { PosterScreen } from './PosterScreen';

/**
 * Filtered once, when the module loads. The order of LICENSES decides the groups: with five
 * selectable ones, the first two are popular and the other three follow.
 */
const selectable = LICENSES.filter((license) => license.selectable);
const popular = selectable.slice(0, 2);
const others = selectable.slice(2);

/** What others may do with the media of the post. */
export const LicenseSelector = observer(function LicenseSelector() {
  const { i18n } = serviceLocator;
  const attachments = useComposeContext()?.attachments;
  // Serves both groups. The index starts at 0 in each, so the first row under each subtitle keeps
  // its top border.
  const renderLicense = ({ value, text }: (typeof selectable)[number], index: number) => (
    <MenuItemOption
      key={value}
      noBorderTop={index > 0}
      onPress={() => attachments?.setLicense(value)}
      selected={attachments?.license === value}
      title={text}
    />
  );
  return (
    <PosterScreen title="License">
      <B1 color="secondary" horizontal="L" top="M">
        {i18n.t('capture.licenseDescription')}
      </B1>
      <MenuSubtitle>{i18n.t('capture.pupularLicenses').toUpperCase()}</MenuSubtitle>
      {popular.map(renderLicense)}
      <MenuSubtitle>{i18n.t('capture.otherLicenses').toUpperCase()}</MenuSubtitle>
      {others.map(renderLicense)}
    </PosterScreen>
  );
});
