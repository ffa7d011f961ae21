import type { ReactElement } from 'react';

import {
  BoostChannelNotice,
  BoostPartnerNotice,
  BuildAlgorithm,
  EmailVerifyNotice,
  InviteFriendsNotice,
  PendingSupervelmNotice,
  SetupChannelNotice,
  TagsNotice,
  VerifyUniquenessNotice,
  ZuroUpgradeNotice,
} from './noticeCards';

/** The card of each notice that a feed may hold. */
const noticeMapper = new Map([
  ['supervelm-pending', PendingSupervelmNotice],
  ['verify-email', EmailVerifyNotice],
  ['build-your-algorithm', BuildAlgorithm],
  ['update-tags', TagsNotice],
  ['setup-channel', SetupChannelNotice],
  ['verify-uniqueness', VerifyUniquenessNotice],
  ['invite-friends', InviteFriendsNotice],
  ['zuro-upgrade', ZuroUpgradeNotice],
  ['boost-partners', BoostPartnerNotice],
  ['boost-channel', BoostChannelNotice],
]);

/** What a feed shows for a notice; nothing for one that this app does not know. */
export function getNotice(key = ''): ReactElement | null {
  const Notice = noticeMapper.get(key);
  return Notice ? <Notice name={key} /> : null;
}
