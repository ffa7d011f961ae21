import { runInAction } from 'mobx';

import { decodeText } from '@/foundation/text/decodeText';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { MediaData, PictureData } from '@/models/entities/records';

import type { ComposeStore } from './createComposeStore';
import { createOpenPaywall } from './Paywall';

/** Begins an edit with what the post has. */
export function fillFromPost(store: ComposeStore, post: ActivityModel): void {
  const { attachments, embed } = store;
  runInAction(() => {
    Object.assign(store, getWords(post));
    store.isTitleOpen = store.title !== '';
    store.time_created = Number(post.time_created) * 1000;
    store.nsfw = post.nsfw ?? [];
    store.tags = post.tags ?? [];
    store.wire_threshold = post.wire_threshold ?? createOpenPaywall();
    // Without it, whoever corrects a word would open a private post to everybody.
    if (post.access_id !== '') store.accessId = post.access_id;
  });
  if (post.license) attachments.setLicense(post.license);
  for (const { type, guid, src, width, height } of getPostMedia(post)) {
    attachments.addAttachment(false).setMedia(type, guid, src, width, height);
  }
  if (post.custom_type !== 'batch' && post.custom_type !== 'video' && hasLink(post)) {
    embed.setMeta({
      ...(post.entity_guid && { entityGuid: post.entity_guid }),
      url: post.perma_url ?? '',
      title: decodeText(post.title || post.link_title),
      description: decodeText(post.blurb),
      thumbnail: post.thumbnail_src ?? '',
    });
  }
}

/** As the member typed them: the server may write signs in another way. */
export function getWords({ message, title }: ActivityModel) {
  return { text: decodeText(message), title: decodeText(title) };
}

/** The pictures or the clip of a post, in their order. */
export function getPostMedia({ custom_type, custom_data }: ActivityModel) {
  if (!custom_data || (custom_type !== 'batch' && custom_type !== 'video')) return [];
  const type = custom_type === 'batch' ? 'image' : 'video';
  return [custom_data].flat().flatMap((item: PictureData | MediaData) => {
    const { guid, src = '', width, height } = item;
    if (!guid) return [];
    return type === 'video'
      ? { type, guid }
      : { type, guid, src, width: Number(width), height: Number(height) };
  });
}

const hasLink = ({ entity_guid, perma_url }: ActivityModel) => Boolean(entity_guid || perma_url);
