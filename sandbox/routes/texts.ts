/*
 * Answers translation and preview requests from what the state already holds. A translation is the
 * stored text with the target language in front, and a preview reuses the link of a post that has
 * the same address, or else falls back on the address itself.
 */
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import type { SandboxState } from '../state';
import { Refusal } from '../state/Refusal';
import type { ByGuid } from './byGuid';

const languages = [
  { language: 'de', name: 'German' },
  { language: 'en', name: 'English' },
  { language: 'es', name: 'Spanish' },
  { language: 'fr', name: 'French' },
  { language: 'ja', name: 'Japanese' },
];

/** Translations and link previews. Neither can be had without a network, so both are marked. */
export function addTextRoutes(app: FastifyInstance, state: SandboxState): void {
  app.get('/api/v1/translation/languages', () => ({ languages, userDefault: 'en' }));

  app.get<ByGuid>('/api/v1/translation/translate/:guid', ({ viewer, params, query }) => {
    const { target } = z
      .object({ target: z.enum(languages.map(({ language }) => language)) })
      .parse(query);
    const comment = state.comments.find(params.guid);
    // A post is looked up, and its visibility considered, only when no comment has the guid.
    const post = comment ? null : state.posts.getVisible(params.guid, viewer.guid);
    const texts = {
      message: post?.message,
      title: post?.title,
      description: post?.description || comment?.description,
    };
    // Missing and empty texts are left out, so no field comes back with a mark alone. 'Hello' with
    // the target 'de' becomes '[de] Hello'.
    return {
      translation: Object.fromEntries(
        Object.entries(texts).flatMap(([field, text]) =>
          text ? [[field, { content: `[${target}] ${text}`, source: 'en' }]] : [],
        ),
      ),
    };
  });

  app.get('/api/v1/newsfeed/preview', ({ query, present }) => {
    const { url } = z.object({ url: z.string() }).parse(query);
    // The URL constructor below throws on text it cannot parse; asking first turns that into a
    // 400.
    if (!URL.canParse(url)) throw new Refusal(400, 'This address has no preview');
    const { hostname, pathname } = new URL(url);
    // The address has to match to the letter; one more slash at the end makes it unknown, and the
    // title is then its host and path without the query.
    const known = state.posts.all().find(({ link }) => link?.perma_url === url)?.link;
    const picture = known && present.linkPicture(known);
    const title = known?.title ?? `${hostname}${pathname}`;
    return {
      meta: { canonical: url, title, description: known?.description ?? '' },
      links: picture ? { thumbnail: [{ href: picture }] } : {},
    };
  });
}
