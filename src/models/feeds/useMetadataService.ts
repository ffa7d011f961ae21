import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { MetadataService } from './MetadataService';

/** The component's own source of client metadata, made with the arguments of the first call. */
export function useMetadataService(
  source?: string,
  medium?: string,
  campaign?: string,
): MetadataService {
  const [service] = useState(() => {
    const metadata = serviceLocator.resolve('metadata');
    if (source) metadata.setSource(source);
    if (medium) metadata.setMedium(medium);
    if (campaign) metadata.setCampaign(campaign);
    return metadata;
  });
  return service;
}
