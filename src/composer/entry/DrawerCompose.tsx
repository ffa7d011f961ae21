/*
 * Wires the drawer's button to the composer; a tenant needs no long press, as chooseAndCompose
 * already skips the question there.
 */
import { IS_TENANT } from '@/foundation/config/constants';
import { ComposeButton } from '@/frame/navigation/drawer/ComposeButton';

import { chooseAndCompose, openComposer } from './openComposer';

/** The way to the composer on tablets. */
export default function DrawerCompose() {
  return (
    <ComposeButton
      onLongPress={IS_TENANT ? undefined : () => openComposer()}
      onPress={chooseAndCompose}
    />
  );
}
