/*
 * Draws the share button and passes the post to `share`, together with the tracker for clicks. It
 * does not observe the post, as nothing it draws depends on the post's fields.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { useAnalytics } from '../contexts/AnalyticsContext';
import { share } from '../menu/sharing';
import { actionStyles } from './actionStyles';

/** Passes the link of a post or a comment on to others. */
export function ShareAction({ entity }: { entity: ActivityModel }) {
  const { trackClick } = useAnalytics();
  // The guard drops a second press, which would otherwise open a second sheet.
  const openSheet = useSingleTap(() => share(entity, trackClick), entity);
  return (
    <IconButtonNext
      accessibilityLabel={serviceLocator.i18n.t('share')}
      fill
      name="share"
      onPress={openSheet}
      scale
      size="small"
      style={actionStyles.box}
    />
  );
}
