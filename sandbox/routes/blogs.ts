/*
 * Serves blogs, which are posts whose subtype is 'blog', one at a time or as paged lists. The list
 * routes differ in the set of posts they start from; one shared helper then drops the other kinds,
 * cuts a page and presents it.
 */
import type { FastifyInstance } from 'fastify';

import type { Activity, Guid } from '../data/records';
import { pageOfPosts } from '../pages';
import type { Presenter } from '../Presenter';
import type { SandboxState } from '../state';
import { Refusal } from '../state/Refusal';
import type { ByGuid } from './byGuid';

export function addBlogRoutes(app: FastifyInstance, state: SandboxState): void {
  const { posts } = state;
  const isBlog = (post: Activity) => post.subtype === 'blog';
  const page = (present: Presenter, all: Activity[], query: unknown) => {
    // Filtering before paging keeps pages full: posts of other kinds don't use up places in a
    // page.
    const { items, next } = pageOfPosts(all.filter(isBlog), query);
    return { entities: items.map((blog) => present.activity(blog)), 'load-next': next };
  };

  app.get<ByGuid>('/api/v1/blog/owner/:guid', ({ viewer, present, params, query }) =>
    page(present, posts.ofOwner(params.guid, viewer.guid), query),
  );
  app.get('/api/v2/entities/suggested/blogs', ({ viewer, present, query }) =>
    page(present, posts.feed(viewer.guid), query),
  );

  /** One blog by its guid, or a list by its name. */
  app.get<{ Params: { guidOrList: Guid } }>('/api/v1/blog/:guidOrList', (request) => {
    const { viewer, present, params, query } = request;
    // List names are matched before the parameter is read as a guid.
    switch (params.guidOrList) {
      case 'trending':
        return page(present, posts.feed(viewer.guid), query);
      case 'featured':
        return page(
          present,
          posts.feed(viewer.guid, ({ guid }) => posts.featured.has(guid)),
          query,
        );
      case 'network':
      case 'subscribed':
        return page(present, posts.subscribed(viewer.guid), query);
    }
    const blog = posts.getVisible(params.guidOrList, viewer.guid);
    // A guid of a post that isn't a blog gets a 404 too.
    if (!isBlog(blog)) throw new Refusal(404, 'Blog not found');
    return { blog: present.activity(blog) };
  });
}
