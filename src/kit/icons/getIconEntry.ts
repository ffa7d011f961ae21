import { ICON_DEFAULT } from '@/foundation/styles/tokens';

import { ICON_MAP, type IconEntry, type IconName } from './ICON_MAP';

/** Names that come from the server may be unknown to this version: they get the default icon. */
export function getIconEntry(name: IconName = ICON_DEFAULT): IconEntry {
  return ICON_MAP[name] ?? ICON_MAP[ICON_DEFAULT];
}
