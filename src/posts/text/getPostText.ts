import { decodeText } from '@/foundation/text/decodeText';
import type { ActivityModel } from '@/models/entities/ActivityModel';

type TextFields = Pick<
  ActivityModel,
  'title' | 'link_title' | 'text' | 'perma_url' | 'subtype' | 'custom_type'
>;

/** A post's words as they are shown above or below its media; each may be empty. */
export function getPostText(post: TextFields): { title: string; body: string } {
  // The card of a link has the link's title already.
  let title = post.perma_url ? '' : clean(post.title || post.link_title);
  let body = clean(post.text);
  if (body === title || post.subtype === 'blog') body = '';
  if (post.custom_type === 'video' || post.subtype === 'video') {
    title = withoutMarkup(title);
    body = withoutMarkup(body);
  }
  return { title: post.custom_type === 'audio' ? '' : title, body };
}

// A record may hold null for a title.
const clean = (text: string | null) => decodeText(text).trim();
// Each "<" ends the tag before it, or a text of nothing else would take its length squared.
const withoutMarkup = (text: string) => text.replace(/<[^<>]*>/g, '');
