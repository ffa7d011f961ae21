/*
 * Lists the access levels of ACCESS and writes a tap straight into the compose store, so the
 * choice holds before the screen is left. The mark is read back from the store, not kept here.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MenuItemOption } from '@/kit/menus/MenuItemOption';
import { ACCESS } from '@/models/entities/access';

import { useComposeContext } from '../store/ComposeContext';
import { PosterScreen } from './PosterScreen';

/** Who can see the post. */
export const AccessSelector = observer(function AccessSelector() {
  // Without a store Number(undefined) is NaN, so no option is marked.
  const store = useComposeContext();
  return (
    <PosterScreen title={serviceLocator.i18n.t('visibility')}>
      {ACCESS.map(({ value, text }, index) => (
        <MenuItemOption
          key={value}
          noBorderTop={index > 0}
          onPress={() => store?.setAccessId(value)}
          // That of an edited post is a text.
          selected={Number(store?.accessId) === value}
          title={text}
        />
      ))}
    </PosterScreen>
  );
});
