import { minBy } from 'es-toolkit/array/minBy';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Row } from '../layout/Row';
import { B1, B2, B3 } from '../typography/texts';
import { ThumbSlider } from './ThumbSlider';

export interface SliderProps {
  currentValue: number;
  /** What shows while the value is none. */
  defaultValue: number;
  minimumRangeValue?: number;
  maximumRangeValue?: number;
  stepSize: number;
  /** The values that count, in ascending order; by default each step. */
  steps?: readonly number[];
  /** Called with every new value, also on the way. */
  onAnswer: (value: number) => void;
  formatValue?: (value: number) => string;
  /** Shows the value above the thumb. */
  floatingLabel?: boolean;
  minimumStepLabel: string;
  maximumStepLabel: string;
  title: string;
}

/** Of two that are as near, the smaller. */
export const findClosest = (steps: readonly number[], value: number): number =>
  minBy(steps, (step) => Math.abs(step - value)) ?? value;

/** The label stays beside the edge of the screen. */
const FARTHEST = 90;
const WAY = 93;

/** A number between two ends, chosen with a thumb. */
export function Slider({
  currentValue,
  defaultValue,
  minimumRangeValue = 0,
  maximumRangeValue = 100,
  stepSize,
  steps,
  onAnswer,
  formatValue = String,
  floatingLabel,
  minimumStepLabel,
  maximumStepLabel,
  title,
}: SliderProps) {
  const { styles } = serviceLocator;
  const value = Number.isFinite(currentValue) ? currentValue : defaultValue;
  const way =
    value === minimumRangeValue ? 0 : Math.min((value / maximumRangeValue) * WAY, FARTHEST);
  return (
    <View>
      <B1 font="medium">{title}</B1>
      {floatingLabel && (
        <Row top="S">
          <View style={{ width: `${way}%` }} />
          <B3 color="secondary">{formatValue(value)}</B3>
        </Row>
      )}
      <ThumbSlider
        filledColor={styles.getColor('Link')}
        label={title}
        maximum={maximumRangeValue}
        minimum={minimumRangeValue}
        onChange={(next) => {
          const answer = steps?.length ? findClosest(steps, next) : next;
          if (answer !== value) onAnswer(answer);
        }}
        step={stepSize}
        stops={steps}
        thumbColor={styles.getColor('PrimaryText')}
        trackColor={styles.getColor('PrimaryBorder')}
        value={value}
      />
      <Row align="centerBetween">
        <B2 color="secondary">{minimumStepLabel}</B2>
        <B2 color="secondary">{maximumStepLabel}</B2>
      </Row>
    </View>
  );
}
