import { observer } from 'mobx-react-lite';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ComposeButton } from '@/frame/navigation/drawer/ComposeButton';

import { chooseAndCompose, openComposer } from './openComposer';

/** The way to the composer on tablets. */
const DrawerCompose = observer(function DrawerCompose() {
  if (serviceLocator.permissions.shouldHideCreatePost()) return null;
  return (
    <ComposeButton
      onLongPress={IS_TENANT ? undefined : () => openComposer()}
      onPress={chooseAndCompose}
    />
  );
});

export default DrawerCompose;
