/*
 * Builds the sheet with the ways to pass a post on, and tells beforehand whether it would have
 * rows. Interacting and creating posts are separate permissions, so the sheet can hold one row,
 * two or three. The rows ask for permission again when pressed.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { rememberPlace } from '@/foundation/navigation/rememberPlace';
import { pushActionSheet, type SheetAction } from '@/kit/sheets/pushActionSheet';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { revelm, undoRevelm } from './revelm';
import { shareToGroup } from './shareToGroup';

/** Whether the sheet would have anything to offer. */
export function canPassOn(): boolean {
  // Mirrors the two conditions under which rows are added below; a new kind of row has to be
  // counted here too.
  return !serviceLocator.permissions.shouldHideInteract() || canQuote();
}

const canQuote = () => !serviceLocator.permissions.shouldHideCreatePost();

/** The ways to pass a post on, or to take that back. */
export async function pushRevelmActionSheet(
  entity: ActivityModel,
  analytics: { trackClick: (ref: string) => void },
): Promise<void> {
  const { i18n, navigation, permissions } = serviceLocator;
  const actions: SheetAction[] = [];
  // Has to be taken before the wait below, as it notes where the viewer is at the press.
  const isStillThere = rememberPlace();

  if (!permissions.shouldHideInteract()) {
    actions.push(
      (await entity.hasRevelmed())
        ? {
            title: i18n.t('undoRevelm'),
            iconName: 'undo',
            onPress: () => permissions.canInteract(true) && undoRevelm(entity),
          }
        : {
            title: i18n.t('capture.revelm'),
            iconName: 'repeat',
            onPress: async () => {
              // Passing on takes both permissions, whereas taking it back asks for the first
              // alone.
              if (!permissions.canInteract(true) || !permissions.canCreatePost(true)) return;
              if (await revelm(entity)) analytics.trackClick('revelm');
            },
          },
    );
  }
  if (canQuote()) {
    actions.push(
      {
        title: i18n.t('quote'),
        iconName: 'edit',
        onPress: () => {
          if (permissions.canCreatePost(true))
            navigation.push('Compose', { isRevelm: true, entity });
        },
      },
      {
        title: i18n.t('groupShare'),
        iconType: 'material-community',
        iconName: 'account-multiple',
        onPress: () => permissions.canCreatePost(true) && shareToGroup(entity),
      },
    );
  }
  // A viewer who went elsewhere while the answer was on its way gets no sheet over the new screen.
  if (isStillThere()) pushActionSheet(actions);
}
