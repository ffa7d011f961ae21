import type { StyleProp, TextStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import { FadeView } from '../status/FadeView';
import { MText } from '../typography/MText';
import { ReadMore, type ReadMoreProps } from './ReadMore';

/** How far the cut lines fade, in points. */
const FADE = 52;

const styles = themedStyleSheet({
  toggle: ['colorLink', 'fontM', 'paddingTop1x'],
  fade: [{ position: 'absolute', left: 0, right: 0, bottom: '100%', height: FADE }],
});

interface FadingReadMoreProps extends Omit<
  ReadMoreProps,
  'renderTruncatedFooter' | 'renderRevealedFooter'
> {
  /** The colour value that it stands on; the theme's primary background by default. */
  background?: string;
  /** Of what shows and hides the rest. */
  toggleStyle?: StyleProp<TextStyle>;
}

/** A member's text whose first lines fade out where the rest begins. */
export function FadingReadMore({ background, toggleStyle, ...props }: FadingReadMoreProps) {
  const { i18n } = serviceLocator;
  return (
    <ReadMore
      {...props}
      renderRevealedFooter={(hide) => (
        <MText accessibilityRole="button" onPress={hide} style={[styles.toggle, toggleStyle]}>
          {i18n.t('showLess')}
        </MText>
      )}
      renderTruncatedFooter={(reveal) => (
        <>
          <FadeView
            backgroundColor={background}
            fadeLength={FADE}
            fades={['bottom']}
            pointerEvents="none"
            style={styles.fade}
          />
          <MText accessibilityRole="button" onPress={reveal} style={[styles.toggle, toggleStyle]}>
            {i18n.t('readMore')}
          </MText>
        </>
      )}
    />
  );
}
