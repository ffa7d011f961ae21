import { clamp } from 'es-toolkit/math/clamp';

export interface ChartPoint {
  value: number;
  /** Stands below the chart, and is read out with the value. */
  label: string;
  /** Only read out: not every point has the room. */
  hidesLabel?: boolean;
}

interface Dot extends ChartPoint {
  x: number;
  y: number;
}

export interface ChartLayout {
  height: number;
  /** From top to bottom of the part with the line. */
  top: number;
  bottom: number;
  dots: Dot[];
  /** Those above which the grid has a line. */
  gridDots: Dot[];
  /** Those with a text below. */
  labelledDots: Dot[];
  /** Every point is marked, or there are too many. */
  hasMarks: boolean;
  findNearest(x: number): number;
}

const HEIGHT = 0.6;
/** The first label reaches out to the left. */
const LEFT = 28;
const RIGHT = 20;
const TOP = 10;
/** For the labels. */
const BOTTOM = 45;
/** What is closer together can no longer be told apart. */
const CLOSEST = { lines: 8, labels: 17, marks: 9 };
/** Between those that are left when some have to go. */
const ROOMY = 28;

/** Where everything stands in a chart of a width, in points. What has no value is left out. */
export function layOutChart(points: readonly ChartPoint[], width: number): ChartLayout {
  const shown = points.filter(({ value }) => Number.isFinite(value));
  const values = shown.map(({ value }) => value);
  const lowest = Math.min(...values);
  const range = Math.max(...values) - lowest;

  const height = width * HEIGHT;
  const bottom = height - BOTTOM;
  const step = (width - LEFT - RIGHT) / Math.max(1, shown.length - 1);
  const dots = shown.map((point, index) => ({
    ...point,
    x: LEFT + index * step,
    // A value that never changes runs through the middle.
    y: bottom - (range ? (point.value - lowest) / range : 0.5) * (bottom - TOP),
  }));
  const linesEvery = shown.length % 20 ? 5 : 1;
  return {
    height,
    top: TOP,
    bottom,
    dots,
    gridDots: keepApart(
      dots.filter((_, index) => index % linesEvery === 0),
      CLOSEST.lines,
    ),
    labelledDots: keepApart(
      dots.filter(({ label, hidesLabel }) => label && !hidesLabel),
      CLOSEST.labels,
    ),
    hasMarks: step >= CLOSEST.marks,
    findNearest: (x) => clamp(Math.round((x - LEFT) / step), 0, dots.length - 1),
  };
}

/** Leaves some out if all would be too close together. */
function keepApart(dots: Dot[], closest: number): Dot[] {
  const step = (dots[1]?.x ?? 0) - (dots[0]?.x ?? 0);
  const every = Math.ceil(ROOMY / step);
  return step < closest ? dots.filter((_, index) => index % every === 0) : dots;
}
