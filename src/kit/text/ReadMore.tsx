import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { shieldApp } from '../buttons/AppShield';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { useRecycledState } from '../lists/useRecycledState';
import { MText } from '../typography/MText';
import { Tags, type TagsProps } from './Tags';

/** Fewer characters than these fit into a line, however narrow it is. */
const FEWEST_IN_LINE = 8;

const styles = StyleSheet.create({
  footer: { minHeight: 33 },
  /** Takes no room and no touches. */
  measure: { position: 'absolute', left: 0, right: 0, opacity: 0, pointerEvents: 'none' },
});
const themed = themedStyleSheet({ toggle: ['colorLink', 'paddingVertical2x'] });

interface Size {
  width: number;
  height: number;
}

export interface ReadMoreProps {
  text: string;
  /** How many lines show at first. */
  numberOfLines: number;
  style?: StyleProp<TextStyle>;
  navigation: TagsProps['navigation'];
  /** Draws what reveals the rest, in place of "Read more". */
  renderTruncatedFooter?: (reveal: () => void) => ReactNode;
  /** Draws what hides it again, in place of "Hide". */
  renderRevealedFooter?: (hide: () => void) => ReactNode;
}

/**
 * A member's text that shows its first lines until the rest is asked for. The text itself stays whole, so
 * that a link at the cut still leads where it should.
 */
export function ReadMore({
  text,
  numberOfLines,
  style,
  navigation,
  renderTruncatedFooter = (reveal) => <Toggle onPress={reveal}>Read more</Toggle>,
  renderRevealedFooter = (hide) => <Toggle onPress={hide}>Hide</Toggle>,
}: ReadMoreProps) {
  const cut = `${numberOfLines} ${text}`;
  const [isRevealed, setRevealed] = useRecycledState(false, cut);
  // Not forgotten with the text: another one of the same size reports no layout.
  const [shown, setShown] = useState<Size>();
  /** The size that the text would have with one line more. */
  const [longer, setLonger] = useRecycledState<Size | undefined>(undefined, cut);

  const canBeLonger = text.includes('\n') || text.length > numberOfLines * FEWEST_IN_LINE;
  const isMeasured = longer !== undefined && longer.width === shown?.width;
  const isCut = canBeLonger && isMeasured && longer.height > shown.height + 1;
  const toggle = () => {
    // The second of two quick taps is not for what comes into this place.
    shieldApp();
    setRevealed(!isRevealed);
  };

  return (
    <View>
      <MText
        numberOfLines={isRevealed ? undefined : numberOfLines}
        onLayout={({ nativeEvent }) => {
          if (!isRevealed) setShown(getSize(nativeEvent.layout));
        }}
        selectable
        style={style}
      >
        <Tags navigation={navigation} style={style}>
          {text}
        </Tags>
      </MText>
      {canBeLonger && !isMeasured && (
        <MText
          aria-hidden
          numberOfLines={numberOfLines + 1}
          onLayout={({ nativeEvent }) => setLonger(getSize(nativeEvent.layout))}
          style={[style, styles.measure]}
        >
          {text}
        </MText>
      )}
      {isCut && (
        <View style={styles.footer}>
          {isRevealed ? renderRevealedFooter(toggle) : renderTruncatedFooter(toggle)}
        </View>
      )}
    </View>
  );
}

const getSize = ({ width, height }: Size): Size => ({ width, height });

function Toggle({ onPress, children }: { onPress: () => void; children: string }) {
  return (
    <MText accessibilityRole="button" onPress={onPress} style={themed.toggle}>
      {children}
    </MText>
  );
}
