/*
 * Draws the button that opens the composer with the post to be quoted and asks for the offer's
 * modal along with it.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { actionStyles } from './actionStyles';

/** Offers the owner money for an answer. */
export function SupervelmAction({ entity }: { entity: ActivityModel }) {
  const { i18n, navigation } = serviceLocator;
  // The action sheet opens the same route for a plain quote; `openSupervelmModal` is the one
  // parameter that sets this apart.
  const offer = useSingleTap(() =>
    navigation.push('Compose', { isRevelm: true, entity, openSupervelmModal: true }),
  );
  return (
    <IconButtonNext
      accessibilityLabel={i18n.t('supervelm.supervelm')}
      fill
      name="supervelm"
      onPress={offer}
      scale
      size="small"
      style={actionStyles.box}
    />
  );
}
