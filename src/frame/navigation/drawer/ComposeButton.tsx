import { serviceLocator } from '@/foundation/container/serviceLocator';
import { PressableScale, type PressableScaleProps } from '@/kit/buttons/PressableScale';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Glyph } from '@/kit/icons/Glyph';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { useIsPortrait } from '@/kit/layout/useIsPortrait';
import { H4 } from '@/kit/typography/texts';

const EDIT = 0xe3c9;
const LONG_PRESS = 200;

const styles = themedStyleSheet({
  button: [
    'bgIconActive',
    'rowJustifyCenter',
    'alignCenter',
    { marginHorizontal: 12, marginTop: 20, padding: 14, borderRadius: 60 },
  ],
});

/** The round button at the top of the drawer. */
export function ComposeButton({
  onPress,
  onLongPress,
}: Pick<PressableScaleProps, 'onLongPress'> & { onPress: () => void }) {
  const isPortrait = useIsPortrait();
  return (
    <PressableScale
      accessibilityLabel="Compose"
      delayLongPress={LONG_PRESS}
      innerStyle={styles.button}
      onLongPress={onLongPress}
      onPress={useSingleTap(onPress)}
    >
      <Glyph
        code={EDIT}
        color={serviceLocator.styles.getColor('PrimaryBackground')}
        font="material"
        size={24}
      />
      {!isPortrait && (
        <H4 color="white" horizontal="XXL" vertical="L">
          Compose
        </H4>
      )}
    </PressableScale>
  );
}
