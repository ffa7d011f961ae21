import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { useAnalytics } from '../contexts/AnalyticsContext';
import { actionStyles } from './actionStyles';
import { EntityCounter } from './EntityCounter';
import { pushRevelmActionSheet } from './pushRevelmActionSheet';

export interface RevelmActionProps {
  entity: ActivityModel;
  hideCount?: boolean;
}

/** Offers to pass the post on. */
export const RevelmAction = observer(function RevelmAction({
  entity,
  hideCount,
}: RevelmActionProps) {
  const analytics = useAnalytics();
  const open = useSingleTap(() => pushRevelmActionSheet(entity, analytics));
  return (
    <IconButtonNext
      accessibilityLabel={serviceLocator.i18n.t('capture.revelm')}
      active={entity.has_revelmed}
      extra={!hideCount && EntityCounter({ countProperty: 'revelms', entity })}
      fill
      name="revelm"
      onPress={open}
      scale
      size="small"
      style={actionStyles.box}
    />
  );
});
