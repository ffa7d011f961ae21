import Svg, { Circle } from 'react-native-svg';

const LINE = 3;

export interface ProgressRingProps {
  /** From 0 to 1. */
  progress: number;
  /** A colour value. */
  color: string;
  /** In points. */
  size: number;
}

/** A circle that closes as something comes to its end. */
export function ProgressRing({ progress, color, size }: ProgressRingProps) {
  const radius = (size - LINE) / 2;
  const length = 2 * Math.PI * radius;
  const circle = { cx: size / 2, cy: size / 2, r: radius, fill: 'none', stroke: color };
  return (
    <Svg height={size} width={size}>
      <Circle {...circle} strokeOpacity={0.3} strokeWidth={LINE} />
      <Circle
        {...circle}
        strokeDasharray={[length * progress, length]}
        strokeLinecap="round"
        strokeWidth={LINE}
        transform={`rotate(-90 ${size / 2} ${size / 2})`}
      />
    </Svg>
  );
}
