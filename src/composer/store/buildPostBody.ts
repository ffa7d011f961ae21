/*
 * Turns the state of the composer into the body of the request that creates or edits a post.
 * Optional fields are spread in by condition, since spreading false adds nothing. For an edit a
 * last group of fields compares the store with the post as it was, and names what has been taken
 * away.
 */
import type { ActivityModel } from '@/models/entities/ActivityModel';

import type { ComposeStore } from './createComposeStore';
import { getPostMedia, getWords } from './fillFromPost';
import { createOpenPaywall, isPaywalled } from './Paywall';
import type { SupervelmOffer } from './SupervelmOffer';

export interface PostBody {
  [field: string]: unknown;
  message: string;
  attachment_guids?: string[];
  container_guid?: string;
  revelm_guid?: string;
  time_created?: number;
  supervelm_request?: SupervelmOffer & { receiver_guid: string; receiver_username: string };
}

/** What the server is sent of a post. A later field takes the place of an earlier one. */
export function buildPostBody(post: ComposeStore): PostBody {
  const { attachments, embed, group, supervelmObject, supervelmRequest, title } = post;
  // Undefined for a quote, whose `entity` is somebody else's post.
  const edited = post.isEdit ? post.entity : undefined;
  // In group '5' the first `access_id` gives way to '5'. A link's meta replaces the title
  // likewise: 'Mine' becomes 'Theirs' in a new post, while an edit puts 'Mine' back at the end.
  return {
    message: post.text,
    access_id: post.accessId,
    ...(supervelmRequest && {
      supervelm_request: {
        ...supervelmRequest,
        receiver_username: supervelmRequest.channel.username,
        receiver_guid: supervelmRequest.channel.guid,
      },
    }),
    ...(supervelmObject && { supervelm_reply_guid: supervelmObject.guid }),
    ...(post.paywalled && post.canBeSold && { paywall: true, wire_threshold: post.wire_threshold }),
    ...(post.isRevelm && { revelm_guid: post.entity?.guid }),
    ...(title && { title }),
    nsfw: post.nsfw,
    ...(attachments.hasAttachment && {
      attachment_guids: attachments.getAttachmentGuids(),
      is_rich: false,
      license: attachments.license,
    }),
    ...embed.meta,
    ...(group && { container_guid: group.guid, access_id: group.guid }),
    ...(post.tags.length > 0 && { tags: post.tags }),
    ...(post.time_created && { time_created: post.buildTimestamp(post.time_created) }),
    ...(edited && getEditFields(post, edited)),
  };
}

/** The server keeps what an edit leaves out, so what the member has emptied is sent empty. */
function getEditFields(post: ComposeStore, edited: ActivityModel): object {
  // An empty value is sent only where the old post had something: tags ['one'] that are now gone
  // give `tags: []`, but a post that never had any sends no such field.
  return {
    ...('container_guid' in edited && { container_guid: edited.container_guid }),
    ...((post.title || edited.title) && !isTitledByLink(post, edited) && { title: post.title }),
    ...(post.tags.length === 0 && edited.tags?.length && { tags: [] }),
    ...(getPostMedia(edited).length > 0 &&
      !post.attachments.hasAttachment && { attachment_guids: [] }),
    ...(!post.paywalled &&
      isPaywalled(edited.wire_threshold) && {
        paywall: false,
        wire_threshold: createOpenPaywall(),
      }),
  };
}

/** Another link brings its own title, unless the member has written one. */
function isTitledByLink({ embed, title }: ComposeStore, edited: ActivityModel): boolean {
  const { perma_url: before } = edited;
  // False if the old post had no link, or the new one has none. With a link changed from a to b
  // and the title still that of the old post, the title is left out and the one in `embed.meta`
  // stands.
  const hasOtherLink = Boolean(before && embed.meta && embed.meta.url !== before);
  return hasOtherLink && title === getWords(edited).title;
}
