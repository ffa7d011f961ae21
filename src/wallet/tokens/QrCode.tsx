import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { encode } from 'uqr';

/** In squares of the code. Readers need it to find the code, also where the theme is dark. */
const MARGIN = 4;

const { paper } = StyleSheet.create({ paper: { backgroundColor: '#FFF' } });

interface QrCodeProps {
  text: string;
  /** Of one side, in points, without the white margin. */
  size: number;
  accessibilityLabel: string;
}

export function QrCode({ text, size, accessibilityLabel }: QrCodeProps) {
  const code = useMemo(() => {
    const { data, size: count } = encode(text, { border: 0 });
    const squares = data.map((row, y) =>
      row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')).join(''),
    );
    return { count, path: squares.join('') };
  }, [text]);
  return (
    <View
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="image"
      accessible
      style={[paper, { padding: (MARGIN * size) / code.count }]}
    >
      <Svg height={size} viewBox={`0 0 ${code.count} ${code.count}`} width={size}>
        <Path d={code.path} fill="#000" />
      </Svg>
    </View>
  );
}
