/*
 * Draws a chart from a layout computed beforehand: grid, line, optional marks and slanted labels,
 * all as SVG. The component is memoised, so its owner should pass the same `chart` object for as
 * long as nothing has changed; a new object with equal contents draws everything again.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Circle, Line, Polyline, Text } from 'react-native-svg';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FONT_FAMILY } from '@/foundation/styles/tokens';
import type { ChartLayout } from './layOutChart';

/** Between the lines across the chart. */
const ROWS = 4;

interface ChartDrawingProps {
  chart: ChartLayout;
  width: number;
}

/** All of a chart that stands still while a finger moves over it. */
export const ChartDrawing = memo(function ChartDrawing({ chart, width }: ChartDrawingProps) {
  const { styles } = serviceLocator;
  const grey = styles.getColor('SecondaryText');
  const accent = styles.getColor('Link');
  // The horizontal position of a dot is also its React key, so no two dots may share one.
  const { height, top, bottom, dots, gridDots, labelledDots, hasMarks } = chart;
  const grid = { stroke: grey, strokeOpacity: 0.5, strokeWidth: StyleSheet.hairlineWidth };
  return (
    <Svg height={height} width={width}>
      {Array.from({ length: ROWS + 1 }, (_, row) => {
        // Four rows take five lines, from `top` to `bottom`: between 10 and 210 they lie at 10,
        // 60, 110, 160 and 210.
        const y = top + (row * (bottom - top)) / ROWS;
        // Needs at least one dot, as each line runs from the first to the last.
        return <Line key={row} {...grid} x1={dots[0]!.x} x2={dots.at(-1)!.x} y1={y} y2={y} />;
      })}
      {gridDots.map(({ x }) => (
        <Line key={x} {...grid} x1={x} x2={x} y1={top} y2={bottom} />
      ))}
      <Polyline
        fill="none"
        points={dots.map(({ x, y }) => `${x.toFixed(1)},${y.toFixed(1)}`).join(' ')}
        stroke={accent}
        strokeLinejoin="round"
        strokeWidth={2}
      />
      {hasMarks && dots.map(({ x, y }) => <Circle key={x} cx={x} cy={y} fill={accent} r={3} />)}
      {labelledDots.map(({ x, label }) => (
        <Text
          key={x}
          fill={grey}
          fontFamily={FONT_FAMILY.regular}
          fontSize={12}
          textAnchor="end"
          transform={`translate(${x + 4} ${bottom + 14}) rotate(-45)`}
        >
          {label}
        </Text>
      ))}
    </Svg>
  );
});
