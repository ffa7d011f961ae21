/*
 * Draws the tip button, which opens the tip screen for the given owner. It takes the owner and not
 * the post, so the caller has to have one at hand; the row leaves the button out otherwise.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';
import type { UserModel } from '@/models/entities/UserModel';

import { actionStyles } from './actionStyles';

/** Sends the owner a tip. */
export function WireAction({ owner }: { owner: UserModel }) {
  const { i18n, navigation } = serviceLocator;
  return (
    <IconButtonNext
      accessibilityLabel={i18n.t('channel.fabPay')}
      fill
      name="money"
      onPress={() => navigation.navigate('WireFab', { owner })}
      scale
      size="small"
      style={actionStyles.box}
    />
  );
}
