import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Banner } from './Banner';

/** Tells that the post waits for approval. */
export function Pending({ isPending }: { isPending: boolean }) {
  return isPending ? (
    <Banner message={serviceLocator.i18n.t('activity.pendingModeration')} />
  ) : null;
}
