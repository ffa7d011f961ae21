import { delay } from 'es-toolkit/promise/delay';
import { Keyboard } from 'react-native';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { confirm } from '@/kit/sheets/Confirm';

import type { ComposeStore } from '../store/createComposeStore';
import { ReplyType, type SupervelmOffer } from '../store/SupervelmOffer';

/** What the first question needs to be gone before the second one comes, in milliseconds. */
const BETWEEN_QUESTIONS = 500;

/** Sends the post, after the member has agreed to what it costs. */
export async function publish(store: ComposeStore): Promise<void> {
  const { attachments, isEdit, isValid, supervelmRequest } = store;
  // A second tap may only get its turn once the post is out, and the store empty.
  if (attachments.uploading || (!isEdit && !isValid)) return;
  if (supervelmRequest && !(await confirmOffer(supervelmRequest))) return;
  // Nothing more is written while the post is on its way.
  Keyboard.dismiss();
  const post = await store.submit();
  if (post) store.onPost(post, isEdit);
}

async function confirmOffer({ payment_options, reply_type }: SupervelmOffer): Promise<boolean> {
  const { i18n } = serviceLocator;
  if (payment_options.amount > 0) {
    const isAgreed = await confirm({
      title: i18n.t('supervelm.confirmNoRefund.title'),
      description: i18n.t('supervelm.confirmNoRefund.offerDescription'),
    });
    if (!isAgreed) return false;
  }
  if (reply_type !== ReplyType.live) return true;
  await delay(BETWEEN_QUESTIONS);
  return confirm({
    title: i18n.t('supervelm.liveReplyRequest.title'),
    description: i18n.t('supervelm.liveReplyRequest.description', { TENANT }),
  });
}
