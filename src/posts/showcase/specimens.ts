/*
 * Describes the posts of the showcase as data: a name, a condition that picks a post from the feed
 * and, where the feed has no such post, a change that makes one out of it. The small conditions at
 * the top are combined in the list, and most build on `isFree`, which keeps locked, explicit and
 * passed-on posts out of specimens meant to show something else. Conditions are asked of the post
 * before its change, and the first post that meets one is taken.
 */
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { EntityRecord, PictureData } from '@/models/entities/records';

import type { ActivityProps } from '../activity/Activity';

interface Specimen {
  /**
   * Serves as label and as key in the list, so it must be unique.
   */
  name: string;
  /** Chooses the post among those of the sandbox. */
  is: (post: ActivityModel) => boolean;
  /** Turns it into one that the sandbox does not have. */
  change?: (record: EntityRecord, findRecord: (is: Specimen['is']) => EntityRecord) => object;
  /**
   * Handed to `Activity` as they are, for specimens that differ in how they are shown and not in
   * the post.
   */
  props?: Partial<ActivityProps>;
}

/**
 * Gives 0 for posts of other kinds and for data that is not a list, so a comparison with a count
 * is safe on any post.
 */
const pictures = ({ custom_type, custom_data }: ActivityModel) =>
  (custom_type === 'image' || custom_type === 'batch') && Array.isArray(custom_data)
    ? custom_data.length
    : 0;
/**
 * Assumes at least one picture. Callers must check `pictures(post)` first, as the specimens below
 * do on the left of their `&&`.
 */
const firstPicture = ({ custom_data }: ActivityModel) => (custom_data as PictureData[])[0]!;
const isFree = (post: ActivityModel) =>
  !post.paywall && !post.site_membership && !post.shouldBeBlured() && !post.revelm_users;
/**
 * Text and nothing else: no media, no link, no quoted post.
 */
const isPlain = (post: ActivityModel) =>
  isFree(post) && !post.hasMedia() && !post.perma_url && !post.revelm_object;
const hasKind = (kind: string) => (post: ActivityModel) =>
  post.custom_type === kind && isFree(post);
const isVideo = hasKind('video');
/** Only the text tells: the player asks the server. */
const isUnfinished = (post: ActivityModel) =>
  isVideo(post) && post.text.includes('give it a moment');
const isIllustrated = (post: ActivityModel) =>
  isFree(post) && Boolean(post.perma_url && post.thumbnail_src);
const isLocked = (post: ActivityModel) => Boolean(post.paywall);
const isQuote = (post: ActivityModel) => Boolean(post.revelm_object) && isFree(post);

/**
 * Width over height, converted since the sizes may come as strings: '4' by '3' gives about 1.33, a
 * wide picture. A square gives exactly 1 and a missing size gives NaN, and neither counts as wide
 * or tall.
 */
const shape = (post: ActivityModel) =>
  Number(firstPicture(post).width) / Number(firstPicture(post).height);

/**
 * In whole seconds, while `Date.now()` counts milliseconds. Being a function, it takes the hour
 * from the moment the post is made, not from when the module was loaded.
 */
const inAnHour = () => Math.floor(Date.now() / 1000) + 3600;
const THREE_LINES =
  'Five from the same hour, and I could not decide. The light came in low over the roofs, went through the whole room once, and was gone before the coffee was.';

/** One post of each kind, and what happens when kinds meet. */
export const SPECIMENS: readonly Specimen[] = [
  { name: 'Short text', is: (post) => isPlain(post) && !post.title && post.text.length < 120 },
  { name: 'Long text', is: (post) => isPlain(post) && post.text.length > 500 },
  { name: 'Title and text', is: (post) => isPlain(post) && Boolean(post.title) },
  {
    name: 'From right to left',
    // Looks at the first character alone, which must lie in the Arabic block of Unicode. A post
    // that opens with a Latin letter, a digit or a space is passed over, whatever follows.
    is: (post) => isPlain(post) && /^[\u0600-\u06ff]/.test(post.text),
  },
  { name: 'A wide picture', is: (post) => isFree(post) && pictures(post) === 1 && shape(post) > 1 },
  { name: 'A tall picture', is: (post) => isFree(post) && pictures(post) === 1 && shape(post) < 1 },
  { name: 'A moving picture', is: (post) => post.isGif() },
  ...[2, 3, 4].map((count) => ({
    name: `${count} pictures`,
    is: (post: ActivityModel) => isFree(post) && pictures(post) === count,
  })),
  {
    name: 'Five pictures, three lines',
    is: (post) => isFree(post) && pictures(post) === 5,
    // The text is replaced so that its length is known, and the title emptied so that it adds no
    // line.
    change: () => ({ message: THREE_LINES, title: '' }),
  },
  { name: 'A video', is: (post) => isVideo(post) && !isUnfinished(post) },
  { name: 'A video that is being made ready', is: isUnfinished },
  { name: 'Sound', is: hasKind('audio') },
  { name: 'A link with a picture', is: isIllustrated },
  { name: 'A link without a picture', is: isIllustrated, change: () => ({ thumbnail_src: '' }) },
  {
    name: 'A live stream',
    // The missing `thumbnail_src` is what sets these apart from the links that `isIllustrated`
    // picks.
    is: (post) => isFree(post) && Boolean(post.perma_url) && !post.thumbnail_src,
  },
  { name: 'A quote', is: isQuote },
  {
    name: 'An answer to a paid question',
    is: isQuote,
    change: () => ({ supervelm: { is_reply: true } }),
  },
  {
    name: 'A quote of what is gone',
    is: isQuote,
    // The condition saw the quote while it was still there; only the copy that is shown loses it.
    change: () => ({ revelm_object: null, revelm_deleted: true }),
  },
  { name: 'A repost', is: (post) => Boolean(post.revelm_users?.length) },
  { name: 'In a group', is: (post) => Boolean(post.containerObj) },
  {
    name: 'In a group that comes first',
    is: (post) => Boolean(post.containerObj),
    props: { emphasizeGroup: true },
  },
  {
    name: 'Boosted, under a header',
    is: (post) => isFree(post) && pictures(post) === 1,
    // An ordinary post with one picture is marked as boosted and given a button, so the showcase
    // does not depend on a boost running in the sandbox.
    change: () => ({
      boosted: true,
      goal_button_text: 4,
      goal_button_url: 'https://example.com/offer',
    }),
    props: { displayBoosts: 'distinct' },
  },
  { name: 'Locked, with media', is: (post) => isLocked(post) && post.hasMedia() },
  {
    name: 'Locked, text alone',
    is: isLocked,
    // The first locked post may have media, so all of these fields are emptied instead of looking
    // for one without.
    change: () => ({ custom_type: '', custom_data: [], thumbnails: [], thumbnail_src: '' }),
  },
  { name: 'For members of the network', is: (post) => post.site_membership },
  { name: 'Explicit', is: (post) => post.shouldBeBlured() },
  {
    name: 'Explicit, quoting a locked post',
    is: isQuote,
    // Both posts become explicit here, the quoted one being locked as well. If the feed has no
    // locked post, the quote holds a copy of the outer record.
    change: (_record, findRecord) => ({
      nsfw: [1, 3, 6],
      revelm_object: { ...findRecord(isLocked), nsfw: [1] },
    }),
  },
  {
    name: 'Safe, quoting an explicit post',
    is: isQuote,
    change: (_record, findRecord) => ({
      revelm_object: findRecord((post) => post.shouldBeBlured()),
    }),
  },
  {
    name: 'My own, scheduled',
    // Depends on who is signed in: with no post of theirs in the feed, the specimen stays empty.
    is: (post) => post.isOwner() && isFree(post),
    // A creation time that lies ahead is what makes the post a scheduled one.
    change: () => ({ time_created: inAnHour() }),
  },
  { name: 'My own, pinned', is: (post) => post.isOwner() && Boolean(post.pinned) },
  { name: 'Awaiting approval', is: isPlain, change: () => ({ pending: '1' }) },
  { name: 'From another network', is: (post) => Boolean(post.source) },
  { name: 'Without what acts on it', is: isPlain, props: { hideTabs: true, hideMetrics: true } },
  { name: 'Content alone', is: isQuote, props: { showOnlyContent: true } },
];
