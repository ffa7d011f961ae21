/*
 * A pill button that calls the store's toggleTitle; as an observer it swaps its plus for a minus
 * when isTitleOpen changes, and it holds no state itself.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { Icon } from '@/kit/icons/Icon';

import type { ComposeStore } from '../store/createComposeStore';

/** Opens the title of a post with media, and drops it. */
export const TitleToggle = observer(function TitleToggle({ store }: { store: ComposeStore }) {
  return (
    <Button
      icon={<Icon name={store.isTitleOpen ? 'minus' : 'plus'} right="XS" size="tiny" />}
      mode="flat"
      onPress={() => store.toggleTitle()}
      size="pill"
    >
      {serviceLocator.i18n.t('title')}
    </Button>
  );
});
