import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { GroupModel } from '@/models/entities/GroupModel';

import { pushComposeCreateScreen } from './pushComposeCreateScreen';

/** Opens a plain composer, for those who may post. */
export function openComposer(group?: GroupModel): void {
  const { navigation, permissions } = serviceLocator;
  if (permissions.canCreatePost(true)) navigation.push('Compose', { group });
}

/** Asks first what kind of post it is to be, where there is a choice. */
export function chooseAndCompose(): void {
  const { navigation, permissions } = serviceLocator;
  if (IS_TENANT) openComposer();
  else if (permissions.canCreatePost(true)) {
    pushComposeCreateScreen({
      onItemPress: async (createMode) => {
        // Over the sheet, which then goes from below it.
        navigation.navigate('Compose', { createMode });
        return true;
      },
    });
  }
}
