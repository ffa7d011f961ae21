import { serviceLocator } from '@/foundation/container/serviceLocator';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';
import { pushActionSheet } from '@/kit/sheets/pushActionSheet';

import type { CommentsStore } from './CommentsStore';

export interface CommentInputBottomMenuProps {
  /** Of the listing that the member writes in. */
  store: CommentsStore;
  /** Before the menu opens. */
  beforeSelect: () => void;
  /** Once a picture was taken or chosen, or none. */
  afterSelected: () => void;
}

/** The button that opens what can be added to a comment while it is written. */
export function CommentInputBottomMenu({
  store,
  beforeSelect,
  afterSelected,
}: CommentInputBottomMenuProps) {
  const { i18n, permissions } = serviceLocator;
  const showMenu = () => {
    beforeSelect();
    pushActionSheet([
      {
        title: i18n.t(
          permissions.shouldHideUploadVideo() ? 'capture.attachPhoto' : 'capture.attach',
        ),
        iconName: 'photo-library',
        onPress: () => store.gallery(afterSelected),
      },
      {
        title: i18n.t('capture.takePhoto'),
        iconName: 'photo-camera',
        onPress: () => store.photo(afterSelected),
      },
      {
        title: i18n.t(store.mature ? 'removeExplicit' : 'setExplicit'),
        iconName: 'explicit',
        onPress: () => store.toggleMature(),
      },
    ]);
  };
  return (
    <IconButtonNext
      accessibilityLabel={i18n.t('capture.postOptions')}
      color="TertiaryText"
      name="more"
      onPress={showMenu}
      size={18}
    />
  );
}
