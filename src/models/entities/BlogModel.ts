import { DEFAULT_CDN_URI, VELMS_ASSETS_CDN_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from './ActivityModel';
import { getLicenseText } from './licenses';
import { observeFields } from './observeFields';
import type { EntityRecord } from './records';

/** What the server sends as the picture of a blog without one. */
const NO_THUMBNAIL = `${DEFAULT_CDN_URI}thumbProxy?src=&c=2708`;

export class BlogModel extends ActivityModel {
  /** The value of one of LICENSES. */
  override license = '';
  /** The name of the blog in its web address. */
  slug = '';

  override async fetchRecord(): Promise<EntityRecord> {
    return (await serviceLocator.resolve('blogs').loadEntity(this.guid)).blog;
  }

  getBannerSource() {
    const { thumbnail_src } = this;
    return serviceLocator.api.mediaSource(
      thumbnail_src && thumbnail_src !== NO_THUMBNAIL
        ? thumbnail_src
        : `${VELMS_ASSETS_CDN_URI}front/dist/assets/logos/placeholder-bulb.jpg`,
    );
  }

  getLicenseText(): string {
    return getLicenseText(this.license) ?? '';
  }
}

observeFields(BlogModel, { description: undefined });
