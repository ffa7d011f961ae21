/*
 * Asks the server what a link leads to, and shapes the reply into a preview whose address and
 * title fall back on the link itself. `getMeta` makes the request and adds the picture; `describe`
 * fills the gaps in the texts.
 */
import type { ApiService } from '@/network/rest/ApiService';

/** What a link leads to. */
export interface LinkPreview {
  url: string;
  title: string;
  description?: string;
  thumbnail?: string;
  /** Of the post that the link is taken from, when that is edited. */
  entityGuid?: string;
}

interface PreviewReply {
  meta?: { canonical?: string; title?: string; description?: string };
  links?: { thumbnail?: { href: string }[] };
}

export class RichEmbedService {
  constructor(private readonly api: ApiService) {}

  async getMeta(url: string): Promise<LinkPreview | undefined> {
    if (!url) return undefined;
    const reply = await this.api.get<PreviewReply | null>('api/v1/newsfeed/preview', { url });
    if (!reply) return undefined;
    const thumbnail = reply.links?.thumbnail?.[0]?.href;
    // Without a picture the key is left out, since spreading undefined adds nothing.
    return { ...describe(url, reply.meta), ...(thumbnail && { thumbnail }) };
  }
}

function describe(url: string, meta: PreviewReply['meta']): LinkPreview {
  if (!meta) return { url, title: url };
  // `||` passes over empty texts too.
  const address = meta.canonical || url;
  return { url: address, title: meta.title || address, description: meta.description ?? '' };
}
