import { serviceLocator } from '@/foundation/container/serviceLocator';
import { IconButton } from '@/kit/icons/IconButton';
import { pushActionSheet } from '@/kit/sheets/pushActionSheet';

/** The menu of a section that the member may not want to see in the feed. */
export function RemoveFromFeedButton({ onRemove }: { onRemove: () => void }) {
  const openMenu = () =>
    pushActionSheet([
      {
        title: serviceLocator.i18n.t('removeFromFeed'),
        iconName: 'close',
        iconType: 'material-community',
        onPress: onRemove,
      },
    ]);
  return <IconButton accessibilityLabel="Menu" name="more" onPress={openMenu} size="large" />;
}
