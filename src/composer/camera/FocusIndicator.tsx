import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const SIZE = 45;

const styles = StyleSheet.create({
  frame: { position: 'absolute', opacity: 0.75, pointerEvents: 'none' },
});

/** The four corners of a square. */
const CORNERS = 'M2 12V2h10M33 2h10v10M43 33v10H33M12 43H2V33';

/** A frame around the point that the camera looks at most. */
export function FocusIndicator({ x, y }: { x: number; y: number }) {
  return (
    <View style={[styles.frame, { left: x - 23, top: y - 23 }]}>
      <Svg fill="none" height={SIZE} viewBox="0 0 45 45" width={SIZE}>
        <Path
          d={CORNERS}
          stroke="black"
          strokeOpacity={0.5}
          strokeWidth={2}
          transform="translate(1 1)"
        />
        <Path d={CORNERS} stroke="white" strokeWidth={2} />
      </Svg>
    </View>
  );
}
