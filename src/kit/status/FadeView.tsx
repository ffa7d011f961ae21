import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { View, type ViewProps, type ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { withAlpha } from '../layout/withAlpha';

type FadeEdge = 'left' | 'right' | 'top' | 'bottom';

/** Where a strip lies, and how the colour runs over it: opaque up to the edge, or from it. */
interface Strip extends Pick<LinearGradientProps, 'start' | 'end' | 'locations'> {
  position: ViewStyle;
  isOpaqueFirst?: boolean;
}

const HALF_WIDTH = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 }, locations: [0, 0.5] } as const;
const FULL_HEIGHT = { start: { x: 0, y: 0 }, end: { x: 0, y: 1 } };

const STRIPS: Record<FadeEdge, Strip> = {
  left: { position: { left: 0, top: 0, bottom: 0 }, ...HALF_WIDTH },
  right: { position: { right: 0, top: 0, bottom: 0 }, ...HALF_WIDTH, isOpaqueFirst: true },
  top: { position: { top: 0, left: 0, right: 0 }, ...FULL_HEIGHT },
  bottom: { position: { bottom: 0, left: 0, right: 0 }, ...FULL_HEIGHT },
};

export interface FadeViewProps extends ViewProps {
  fades: readonly FadeEdge[];
  /** How far each fade reaches into the view, in points. */
  fadeLength?: number;
  /** The colour value to fade into; the theme's primary background by default. */
  backgroundColor?: string;
}

/** Fades its content out towards some of its edges. */
export function FadeView({
  fades,
  fadeLength = 20,
  backgroundColor = serviceLocator.styles.getColor('PrimaryBackground'),
  children,
  ...viewProps
}: FadeViewProps) {
  const transparent = withAlpha(backgroundColor, 0);
  const opaque = withAlpha(backgroundColor, 1);
  return (
    <View {...viewProps}>
      {children}
      {fades.map((edge) => {
        const { position, isOpaqueFirst, ...gradient } = STRIPS[edge];
        const isUpright = edge === 'left' || edge === 'right';
        return (
          <LinearGradient
            key={edge}
            colors={isOpaqueFirst ? [opaque, transparent] : [transparent, opaque]}
            style={[
              { position: 'absolute', pointerEvents: 'none' },
              position,
              isUpright ? { width: fadeLength } : { height: fadeLength },
            ]}
            {...gradient}
          />
        );
      })}
    </View>
  );
}
