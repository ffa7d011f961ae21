/*
 * Draws the boost button, which opens the boost screen with the post. Without the permission to
 * boost it keeps its place in the row, but dimmed and disabled.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { actionStyles } from './actionStyles';

/** Lets the owner pay for more viewers. */
export const BoostAction = observer(function BoostAction({ entity }: { entity: ActivityModel }) {
  const { i18n, navigation, permissions } = serviceLocator;
  // A push adds a screen even if one of that name is already open, hence the guard against a quick
  // second tap.
  const boost = useSingleTap(() => navigation.push('BoostScreenV2', { entity }));
  const isDisabled = !permissions.canBoost();
  return (
    <IconButtonNext
      accessibilityLabel={i18n.t('boost')}
      disabled={isDisabled}
      fill
      name="boost"
      onPress={boost}
      scale
      size="small"
      style={[actionStyles.box, isDisabled && actionStyles.disabled]}
    />
  );
});
