import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteParams } from '@/frame/navigation/routes';
import { BlogModel } from '@/models/entities/BlogModel';

/** The blog that somebody has handed over, whole or not. A link can only name one. */
export function getGivenBlog({ blog }: RouteParams['BlogView']): BlogModel | undefined {
  return typeof blog === 'object' ? BlogModel.checkOrCreate(blog) : undefined;
}

/** The blog with its text, unless the viewer has to pay for that. */
export async function fetchBlog(
  { slug, guid = '' }: RouteParams['BlogView'],
  given?: BlogModel,
): Promise<BlogModel> {
  let blog = given;
  if (!blog?.description) {
    const named = slug?.slice(slug.lastIndexOf('-') + 1) ?? guid;
    const { blog: record } = await serviceLocator.resolve('blogs').loadEntity(blog?.guid ?? named);
    if (blog) blog.update(record);
    else blog = BlogModel.create(record);
  }
  if (blog.paywall) await blog.unlock();
  return blog;
}
