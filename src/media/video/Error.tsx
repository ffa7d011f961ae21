/*
 * Shows a message and a button that asks the store to play the video again. `VideoPlayer` draws it
 * instead of the picture and the controls for as long as the store has an error.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { Column } from '@/kit/layout/Column';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B2 } from '@/kit/typography/texts';

import type { VelmsVideoStore } from './createVelmsVideoStore';

/**
 * With "box-none" the layer takes no touches itself while its button still does.
 */
const styles = themedStyleSheet({
  layer: ['positionAbsolute', { backgroundColor: 'black', pointerEvents: 'box-none' }],
});

/** Takes the place of a video that could not be played. */
export default function Error({ store }: { store: VelmsVideoStore }) {
  const { i18n } = serviceLocator;
  return (
    <Column align="centerBoth" containerStyle={styles.layer}>
      <B2 align="center" bottom="S" color="secondary">
        {i18n.t('errorMediaDisplay')}
      </B2>
      <Button color="white" mode="flat" onPress={() => store.play()}>
        {i18n.t('tryAgain')}
      </Button>
    </Column>
  );
}
