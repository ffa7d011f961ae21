import { delay } from 'es-toolkit/promise/delay';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { rememberPlace } from '@/foundation/navigation/rememberPlace';
import type { AppNavigation } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';
import { pushActionSheet } from '@/kit/sheets/pushActionSheet';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { isFollowing } from '@/models/services/postsApi';

import { useChannelContext } from '../contexts/ChannelContext';
import { useGroupContext } from '../contexts/GroupContext';
import { getPostActions } from './getPostActions';

/** In milliseconds. */
const LONGEST_WAIT = 1000;

export interface ActivityActionSheetProps {
  entity: ActivityModel;
  /** Of the screen. */
  navigation?: AppNavigation;
  /** Without it nothing can be translated. */
  onTranslate?: () => unknown;
}

/** The button that opens the menu of a post. Every row of a feed has one, and hardly any is opened. */
export function ActivityActionSheet({ entity, navigation, onTranslate }: ActivityActionSheetProps) {
  const { channel } = useChannelContext();
  const group = useGroupContext()?.group;

  const showActionSheet = useSingleTap(async () => {
    const isStillThere = rememberPlace();
    // A slow server must not keep the rest of the menu from the member.
    await Promise.race([learnIsFollowing(entity), delay(LONGEST_WAIT)]);
    if (!isStillThere()) return;
    const onDeleted = () => navigation && leavePost(navigation);
    pushActionSheet(getPostActions(entity, { channel, group, onTranslate, onDeleted }));
  }, entity);

  return (
    <IconButtonNext
      accessibilityLabel={serviceLocator.i18n.t('capture.postOptions')}
      name="more"
      onPress={showActionSheet}
      scale
      size="large"
    />
  );
}

async function learnIsFollowing(post: ActivityModel): Promise<void> {
  if (post['is:following'] !== undefined) return;
  const answer = await isFollowing(post.guid);
  post['is:following'] ??= answer;
}

/** Goes back from the screen of the post alone, if the member is still there. */
function leavePost(navigation: AppNavigation): void {
  const { routes, index } = navigation.getState();
  if (navigation.isFocused() && routes[index]?.name === 'Activity') navigation.goBack();
}
