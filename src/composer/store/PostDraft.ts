import { compareStructural, reaction, runInAction } from 'mobx';

import { VELMS_CDN_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteParams } from '@/frame/navigation/routes';
import { isVideo, type MediaObject } from '@/media/services/MediaObject';
import { accountValue } from '@/network/sessions/accountValue';
import { path } from '@/network/rest/path';

import type { ComposeStore } from './createComposeStore';

const MOST_DRAFTS = 5;

/** What outlasts the app, which phones end at will. */
interface PostDraft {
  place: string;
  text: string;
  title: string;
  media: (MediaObject & { guid: string })[];
  /** When the post was on its way, in seconds. Nobody knows whether it arrived. */
  sentAt?: number;
}

/** The latest at the end. */
const drafts = accountValue('POST_DRAFTS', (stored: PostDraft[] = []) => stored);

/** Tells the posts apart that a member may be writing: for a group, about another post, in place of one. */
export function getPlace(params: RouteParams['Compose'] = {}): string {
  const { audience, entity, group, isEdit, media, supervelmObject, text } = params;
  const target = group ?? (audience?.type === 'group' ? audience.group : undefined);
  return [
    isEdit ? 'edit' : '',
    supervelmObject?.guid,
    entity?.guid,
    target?.guid,
    text,
    media?.uri,
  ].join(':');
}

/** What the member would lose with the post; nothing if there is nothing of theirs yet. */
export function getWriting(store: ComposeStore): Omit<PostDraft, 'place'> | undefined {
  const { attachments, entity, isEdit, text, title } = store;
  const known = isEdit ? entity : undefined;
  const media = known ? [] : attachments.attachments.filter(({ hasAttachment }) => hasAttachment);
  const isUntouched =
    text === (known?.message ?? '') && title === (known?.title ?? '') && media.length === 0;
  if (isUntouched) return undefined;
  return {
    text,
    title,
    media: media.map(({ guid, uri, type, width, height }) => ({ guid, uri, type, width, height })),
    ...(store.posting && !isEdit && { sentAt: Math.floor(Date.now() / 1000) }),
  };
}

/** Brings back what was written at a place, and keeps what is written there from now on. */
export function keepDraft(store: ComposeStore, place: string): PostDraft | undefined {
  const { guid } = serviceLocator.session;
  const draft = drafts.get().find((each) => each.place === place);
  if (draft) restore(store, draft);
  reaction(
    () => getWriting(store),
    (writing) => {
      // What another account does is not for this one to keep.
      if (serviceLocator.session.guid !== guid) return;
      const others = drafts.get().filter((each) => each.place !== place);
      drafts.set(writing ? [...others, { place, ...writing }].slice(-MOST_DRAFTS) : others);
    },
    { equals: compareStructural },
  );
  return draft;
}

function restore(store: ComposeStore, { text, title, media }: PostDraft): void {
  for (const { guid, ...file } of media) {
    if (!guid) {
      store.onMediaFromCamera(file);
      continue;
    }
    const { type, uri, width, height } = file;
    // The file may have left the device, but the server has the picture.
    const address = isVideo(file) ? uri : VELMS_CDN_URI + path`fs/v1/thumbnail/${guid}/xlarge`;
    const slot = store.attachments.addAttachment();
    slot.setMedia(type, guid, address, width, height);
    runInAction(() => (slot.ephemeral = true));
  }
  store.setText(text);
  store.setTitle(title);
  if (title && !store.isTitleOpen) runInAction(() => (store.isTitleOpen = true));
}
