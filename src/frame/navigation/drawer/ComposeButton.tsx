/*
 * Draws the compose button of the drawer: the glyph alone in portrait, glyph and label otherwise.
 * Taps pass through `useSingleTap`, long presses go to the caller as they are.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { PressableScale, type PressableScaleProps } from '@/kit/buttons/PressableScale';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Glyph } from '@/kit/icons/Glyph';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { useIsPortrait } from '@/kit/layout/useIsPortrait';
import { H4 } from '@/kit/typography/texts';

/**
 * In milliseconds.
 */
const LONG_PRESS = 200;

/**
 * In portrait the button takes 20 + 14 + 24 + 14 + 12 = 84 points of height with its margins,
 * padding and glyph. `TabletDrawer` reserves that number, so change both together.
 */
const styles = themedStyleSheet({
  button: [
    'bgIconActive',
    'rowJustifyCenter',
    'alignCenter',
    { alignSelf: 'center', marginTop: 20, marginBottom: 12, padding: 14, borderRadius: 60 },
  ],
});

/** The round button at the top of the drawer. */
export function ComposeButton({
  onPress,
  onLongPress,
}: Pick<PressableScaleProps, 'onLongPress'> & { onPress: () => void }) {
  const isPortrait = useIsPortrait();
  // The drawer's own background colour, so glyph and label look cut out of the button.
  const color = serviceLocator.styles.getColor('PrimaryBackground');
  return (
    <PressableScale
      accessibilityLabel="Compose"
      delayLongPress={LONG_PRESS}
      innerStyle={styles.button}
      onLongPress={onLongPress}
      onPress={useSingleTap(onPress)}
    >
      <Glyph color={color} name="compose" size={24} />
      {!isPortrait && (
        <H4 horizontal="XXL" style={{ color }} vertical="L">
          Compose
        </H4>
      )}
    </PressableScale>
  );
}
