import { APP_URI } from '@/foundation/config/constants';
import type { TranslationKey } from '@/foundation/i18n/TranslationKey';
import { domain } from '@/media/domain';

import type { ComposeStore } from './createComposeStore';

type CheckedPost = Pick<
  ComposeStore,
  'attachments' | 'embed' | 'isValid' | 'tags' | 'wire_threshold'
>;

/**
 * Why the post cannot go out as it is; nothing if it can.
 *
 * @param zuroTier the support tier that stands for the network's own membership
 */
export function findRefusal(
  { attachments, embed, isValid, tags, wire_threshold }: CheckedPost,
  zuroTier: string | undefined,
): TranslationKey | undefined {
  const tier = wire_threshold.support_tier;
  // It would be open to everybody.
  if (tier && !tier.urn) return 'errorMessage';
  if (tier && tier.urn === zuroTier) {
    if (tags.length === 0) return 'capture.noHashtags';
    if (embed.hasRichEmbed && !isOwnLink(embed.meta?.url)) return 'capture.noExternalLinks';
  }
  if (attachments.hasFailed) return 'uploadFailed';
  if (attachments.isPending) return 'capture.pleaseTryAgain';
  return isValid ? undefined : 'capture.nothingToPost';
}

function isOwnLink(url = ''): boolean {
  const host = domain(url).toLowerCase();
  const own = domain(APP_URI).toLowerCase();
  return host === own || host.endsWith(`.${own}`);
}
