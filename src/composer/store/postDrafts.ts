import { throttle } from 'es-toolkit/function/throttle';
import { pick } from 'es-toolkit/object/pick';
import { compareStructural, reaction, runInAction } from 'mobx';

import { VELMS_CDN_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteParams } from '@/frame/navigation/routes';
import { isVideo, type MediaObject } from '@/media/services/MediaObject';
import { GroupModel } from '@/models/entities/GroupModel';
import { accountValue } from '@/network/sessions/accountValue';
import { path } from '@/network/rest/path';
import { findMovedFile } from '@/platform/movedFile';

import type { Audience } from './Audience';
import type { ComposeStore } from './createComposeStore';
import { getWords } from './fillFromPost';

const MOST_DRAFTS = 5;

/** In seconds. What was on its way before no longer is. */
const APP_START = Date.now() / 1000;

/** In milliseconds: whoever types fast does not wait for the storage at every key. */
const SAVE_INTERVAL = 300;

/** Whatever else is lost with the app: a post for a few must not come back as one for everybody. */
const OPTIONS = [
  'title',
  'isTitleOpen',
  'tags',
  'nsfw',
  'accessId',
  'wire_threshold',
  'time_created',
] as const satisfies (keyof ComposeStore)[];

/** What outlasts the app, which phones end at will. */
interface PostDraft {
  place: string;
  text: string;
  audience: Audience;
  options: Pick<ComposeStore, (typeof OPTIONS)[number]>;
  license: string;
  media: (MediaObject & { guid: string })[];
  /** When the post was on its way, in seconds. Nobody knows whether it arrived. */
  sentAt?: number;
}

/** The latest at the end. */
const drafts = accountValue('POST_DRAFTS', (stored: PostDraft[] = []) => stored);

/** Tells the posts apart that a member may be writing: for a group, for a channel, about a post, in its place. */
export function getPlace(params: RouteParams['Compose'] = {}): string {
  const { audience, entity, group, isEdit, media, supervelmObject, supervelmTargetChannel, text } =
    params;
  const target = group ?? (audience?.type === 'group' ? audience.group : undefined);
  return [
    isEdit ? 'edit' : '',
    (supervelmObject ?? supervelmTargetChannel)?.guid,
    entity?.guid,
    target?.guid,
    text,
    media?.uri,
  ].join(':');
}

/** What the member would lose with the post; nothing if there is nothing of theirs yet. */
export function getWriting(store: ComposeStore): Omit<PostDraft, 'place'> | undefined {
  const { attachments, audience, entity, isEdit, sentAt, text, title } = store;
  const known = isEdit ? entity : undefined;
  const media = known ? [] : attachments.attachments.filter(({ hasAttachment }) => hasAttachment);
  const before = known ? getWords(known) : { text: '', title: '' };
  const isUntouched = text === before.text && title === before.title && media.length === 0;
  if (isUntouched) return undefined;
  return {
    text,
    audience,
    options: pick(store, [...OPTIONS]),
    license: attachments.license,
    media: media.map(({ guid, uri, type, width, height }) => ({ guid, uri, type, width, height })),
    ...(sentAt && !isEdit && { sentAt }),
  };
}

const save = throttle(
  (guid: string | null, place: string, writing?: Omit<PostDraft, 'place'>) => {
    // What another account does is not for this one to keep.
    if (serviceLocator.session.guid !== guid) return;
    const others = drafts.get().filter((each) => each.place !== place);
    drafts.set(writing ? [...others, { place, ...writing }].slice(-MOST_DRAFTS) : others);
  },
  SAVE_INTERVAL,
  { edges: ['trailing'] },
);

/** Brings back what was written at a place, and keeps what is written there from now on. */
export function keepDraft(store: ComposeStore, place: string): PostDraft | undefined {
  save.flush();
  const { guid } = serviceLocator.session;
  const draft = takeDraft(place);
  if (draft) restore(store, draft);
  reaction(
    () => getWriting(store),
    (writing) => {
      save(guid, place, writing);
      // The end of a post, or its way to the server, may be the last thing that the app does.
      if (!writing || writing.sentAt) save.flush();
    },
    { equals: compareStructural },
  );
  return draft;
}

/**
 * Nobody comes back to the photo or the link that a post was begun with: the next post for the same people
 * takes it over.
 */
function takeDraft(place: string): PostDraft | undefined {
  const all = drafts.get();
  const own = all.find((each) => each.place === place);
  if (own || !place.endsWith('::')) return own;
  const isLeft = ({ place: begunAt, sentAt = 0 }: PostDraft) =>
    begunAt.startsWith(place.slice(0, -1)) && sentAt < APP_START;
  const begun = all.filter(isLeft).at(-1);
  if (begun) drafts.set(all.map((each) => (each === begun ? { ...begun, place } : each)));
  return begun;
}

function restore(store: ComposeStore, draft: PostDraft): void {
  const { text, audience, options, license, media } = draft;
  const { attachments } = store;
  for (const { guid, ...stored } of media) {
    const file = { ...stored, uri: findMovedFile(stored.uri) };
    if (!guid) {
      store.onMediaFromCamera(file);
      continue;
    }
    const { type, uri, width, height } = file;
    // The file may have left the device, but the server has the picture.
    const address = isVideo(file) ? uri : VELMS_CDN_URI + path`fs/v1/thumbnail/${guid}/xlarge`;
    const slot = attachments.addAttachment();
    slot.setMedia(type, guid, address, width, height);
    runInAction(() => (slot.ephemeral = true));
  }
  attachments.setLicense(license);
  if (audience.type !== 'group') store.setAudience(audience);
  else store.setGroup(GroupModel.create(audience.group));
  runInAction(() => Object.assign(store, options));
  store.setText(text);
}
