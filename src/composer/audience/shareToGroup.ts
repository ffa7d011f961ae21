import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { pushAudienceSelector } from './pushAudienceSelector';

/** Has the member choose one of their groups, and quote the post there. */
export function shareToGroup(entity: ActivityModel): void {
  const { i18n, navigation } = serviceLocator;
  void pushAudienceSelector({
    mode: 'groups',
    title: i18n.t('shareToGroup'),
    onSelect: (audience) => {
      navigation.goBack();
      navigation.push('Compose', { audience, isRevelm: true, entity });
    },
  });
}
