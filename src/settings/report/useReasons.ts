import { useEffect, useMemo, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ReportReason } from '@/network/config/NetworkConfig';

import { getReasons } from './getReasons';

/** What a list offers to choose from; nothing yet while the network's own reasons are on their way. */
export function useReasons(parent?: ReportReason): ReportReason[] | undefined {
  const { config } = serviceLocator;
  const [isKnown, setKnown] = useState(() =>
    Boolean(parent ?? config.getSettings()?.report_reasons),
  );
  useEffect(() => {
    if (isKnown) return;
    // Without them there are still those that the app knows itself.
    const show = () => setKnown(true);
    config.update().then(show, show);
  }, [config, isKnown]);

  return useMemo(() => {
    if (!isKnown) return undefined;
    return parent ? (parent.reasons ?? []) : getReasons();
  }, [isKnown, parent]);
}
