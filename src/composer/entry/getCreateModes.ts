import { BOOST_POST_ENABLED, SUPERVELM_ENABLED } from '@/foundation/config/constants';
import type { IconName } from '@/kit/icons/ICON_MAP';

import type { CreateMode } from '../store/createComposeStore';

interface ModeRow {
  mode: CreateMode;
  icon: IconName;
}

/**
 * What a post can be made as, in the order of the chooser.
 *
 * @param isAnswer the post earns money as the answer to an offer, so it is not sold as well
 */
export function getCreateModes(isAnswer = false): ModeRow[] {
  return [
    { mode: 'post', icon: 'radio-button-on' },
    ...(isAnswer ? [] : [{ mode: 'monetizedPost', icon: 'money' } as const]),
    ...(BOOST_POST_ENABLED ? [{ mode: 'boost', icon: 'boost' } as const] : []),
    ...(SUPERVELM_ENABLED ? [{ mode: 'supervelm', icon: 'supervelm' } as const] : []),
  ];
}
