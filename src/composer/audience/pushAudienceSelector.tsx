import { serviceLocator } from '@/foundation/container/serviceLocator';
import { askInSheet } from '@/kit/sheets/askInSheet';

import { AudienceSelector, type AudienceSelectorProps } from './AudienceSelector';

/**
 * Has the member choose whom something is for. What they tap counts at once; the answer tells whether
 * they have closed the sheet by its buttons.
 */
export async function pushAudienceSelector(
  settings: Omit<AudienceSelectorProps, 'onClose' | 'title'> & { title?: string },
): Promise<boolean> {
  const { title = serviceLocator.i18n.t('composer.audienceSelector.title') } = settings;
  const answer = await askInSheet<true>(
    (close) => <AudienceSelector {...settings} onClose={() => close(true)} title={title} />,
    { accessibilityLabel: title, snapPoints: ['80%'] },
  );
  return answer ?? false;
}
