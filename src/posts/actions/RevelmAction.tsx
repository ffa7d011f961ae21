/*
 * Draws the button that opens the sheet with the ways to pass a post on. A press hands the post
 * and the analytics to `pushRevelmActionSheet`, and the button is dimmed while that work is under
 * way.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useBusyTap } from '@/kit/buttons/useBusyTap';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { useAnalytics } from '../contexts/AnalyticsContext';
import { actionStyles } from './actionStyles';
import { EntityCounter, nameWithCount } from './EntityCounter';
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
  // Fetched here because a hook can only run during rendering; the rows of the sheet, pressed
  // later, get it as an argument.
  const analytics = useAnalytics();
  // The first time the server is asked what the sheet has to offer.
  const { isBusy, press } = useBusyTap(() => pushRevelmActionSheet(entity, analytics), entity);
  // Goes to the label as well as to the drawn number, so a hidden count is not spoken either.
  const counter = !hideCount && ({ countProperty: 'revelms', entity } as const);
  return (
    <IconButtonNext
      accessibilityLabel={nameWithCount(serviceLocator.i18n.t('capture.revelm'), counter)}
      active={entity.has_revelmed}
      extra={counter && EntityCounter(counter)}
      fill
      name="revelm"
      onPress={press}
      scale
      size="small"
      style={[actionStyles.box, isBusy && actionStyles.disabled]}
    />
  );
});
