import { runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { showNotification } from '@/foundation/toasts/showNotification';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import type { EntityRecord } from '@/models/entities/records';
import { toCount } from '@/models/entities/toCount';

const PUBLIC = 2;

/** Passes a post on to the viewer's subscribers. True if the server took it. */
export async function revelm(post: ActivityModel): Promise<boolean> {
  const { api, i18n, log } = serviceLocator;
  showRevelm(post, true);
  try {
    const record = await api.put<EntityRecord>('api/v3/newsfeed/activity', {
      message: '',
      access_id: PUBLIC,
      revelm_guid: post.guid,
      nsfw: [],
    });
    ActivityModel.events.emit('newPost', ActivityModel.create({ ...record, has_revelmed: true }));
  } catch (failure) {
    if (isAbort(failure)) return false;
    showRevelm(post, false);
    log.exception('[Revelm]', failure);
    const message =
      getErrorMessage(failure) || `${i18n.t('errorMessage')}\n${i18n.t('pleaseTryAgain')}`;
    showNotification(message, 'danger', 3000);
    return false;
  }
  const storeRating = serviceLocator.resolve('storeRating');
  storeRating.track('createPost');
  storeRating.track('revelm', true);
  showNotification(i18n.t('postRevelmed'), 'success');
  return true;
}

/** Takes back what `revelm` did. */
export async function undoRevelm(post: ActivityModel): Promise<void> {
  const { i18n } = serviceLocator;
  // An admin takes back the reposts of others too.
  const { has_revelmed } = post;
  showRevelm(post, false);
  try {
    await post.deleteRevelm();
    showNotification(i18n.t('revelmRemoved'), 'success');
  } catch (failure) {
    if (isAbort(failure)) return;
    showRevelm(post, true);
    post.has_revelmed = has_revelmed;
    showNotification(getErrorMessage(failure) || i18n.t('errorMessage'), 'warning');
  }
}

function showRevelm(post: ActivityModel, isRevelmed: boolean): void {
  runInAction(() => {
    post.setHasRevelmed(isRevelmed);
    post.revelms = Math.max(0, toCount(post.revelms) + (isRevelmed ? 1 : -1));
  });
}
