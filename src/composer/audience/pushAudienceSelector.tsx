import { Dimensions } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { askInSheet } from '@/kit/sheets/askInSheet';

import { AudienceSelector, type AudienceSelectorProps } from './AudienceSelector';

const height = Math.floor(Dimensions.get('window').height * 0.8);

/**
 * Has the member choose whom something is for. What they tap counts at once; the answer tells whether
 * they have closed the sheet by its buttons.
 */
export async function pushAudienceSelector(
  settings: Omit<AudienceSelectorProps, 'onClose'>,
): Promise<boolean> {
  const answer = await askInSheet<true>(
    (close) => <AudienceSelector {...settings} onClose={() => close(true)} />,
    {
      accessibilityLabel:
        settings.title ?? serviceLocator.i18n.t('composer.audienceSelector.title'),
      snapPoints: [height],
    },
  );
  return answer ?? false;
}
