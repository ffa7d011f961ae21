import { cutText } from '@/foundation/text/excerpt';
import { splitTags, type TextPart } from '@/kit/text/splitTags';

const MOST_LINES = 20;
const ELLIPSIS = '...';

/** The beginning of a text that is too long for a list; any other comes back as it is. */
export function shortenText(text: string, limit: number): string {
  const lines = text.split('\n').slice(0, MOST_LINES).join('\n');
  const beginning = lines.length > limit ? cutText(lines, findCut(lines, limit)) : lines;
  return beginning.length + ELLIPSIS.length < text.length ? beginning + ELLIPSIS : text;
}

/** Half a link leads to the wrong place: it stays whole. */
function findCut(text: string, limit: number): number {
  const cut = Math.floor(limit);
  let start = 0;
  for (const part of splitTags(text)) {
    const end = start + getLength(part);
    if (end > cut) {
      if (typeof part !== 'string' && start < cut) return end;
      break;
    }
    start = end;
  }
  return cut;
}

function getLength(part: TextPart): number {
  if (typeof part === 'string') return part.length;
  const hasMark = part.kind === 'hash' || part.kind === 'cash' || part.kind === 'tag';
  return part.token.length + (hasMark ? 1 : 0);
}
