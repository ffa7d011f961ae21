/*
 * Puts a menu button on a blog and builds the sheet that it opens. The list is made at the press,
 * so ownership and link are those of that moment.
 */
import { compact } from 'es-toolkit/array/compact';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { IconButton } from '@/kit/icons/IconButton';
import { pushActionSheet, type SheetAction } from '@/kit/sheets/pushActionSheet';
import type { BlogModel } from '@/models/entities/BlogModel';
import { copyToClipboardOptions } from '@/posts/menu/copyToClipboard';
import { getLink } from '@/posts/menu/sharing';
import { getBlogTitle } from './getBlogTitle';

/** The menu of a blog, behind its button. */
export function BlogActionSheet({ entity }: { entity: BlogModel }) {
  return (
    <IconButton
      accessibilityLabel="More"
      color="TertiaryText"
      name="more"
      onPress={() => pushActionSheet(getBlogActions(entity))}
      size="large"
    />
  );
}

function getBlogActions(blog: BlogModel): SheetAction[] {
  const { i18n, navigation } = serviceLocator;
  // Copying and sharing use this one link.
  const link = getLink(blog);
  // For the owner the first entry is `false`, which compact removes: they get two entries,
  // everybody else three, with the report on top.
  return compact<SheetAction | false>([
    !blog.isOwner() && {
      title: i18n.t('report'),
      iconName: 'flag-outline',
      iconType: 'ionicon',
      onPress: () => navigation.navigate('Report', { entity: blog }),
    },
    { ...copyToClipboardOptions(link), staysOpen: true },
    {
      title: i18n.t('share'),
      iconName: 'share-social',
      iconType: 'ionicon',
      // The service is resolved only when somebody shares.
      onPress: () => serviceLocator.resolve('share').share(getBlogTitle(blog), link),
    },
  ]);
}
