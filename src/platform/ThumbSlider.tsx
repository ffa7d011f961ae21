import Slider from '@react-native-community/slider';
import { StyleSheet } from 'react-native';

const styles = StyleSheet.create({ slider: { height: 40 } });

export interface ThumbSliderProps {
  /** What a screen reader calls it. */
  label: string;
  value: number;
  minimum: number;
  maximum: number;
  /** The distance between two values; 0 if any will do. */
  step?: number;
  thumbColor: string;
  trackColor: string;
  /** Of the part up to the thumb; by default as the rest. */
  filledColor?: string;
  /** Gets every value on the way. */
  onChange?: (value: number) => void;
  /** Gets the value when the member lets go of the thumb. */
  onRelease?: (value: number) => void;
}

/** A slider that moves only with its thumb, so that scrolling past it changes nothing. */
export function ThumbSlider({
  label,
  value,
  minimum,
  maximum,
  step,
  thumbColor,
  trackColor,
  filledColor = trackColor,
  onChange,
  onRelease,
}: ThumbSliderProps) {
  return (
    <Slider
      accessibilityLabel={label}
      maximumTrackTintColor={trackColor}
      maximumValue={maximum}
      minimumTrackTintColor={filledColor}
      minimumValue={minimum}
      onSlidingComplete={onRelease}
      onValueChange={onChange}
      step={step}
      style={styles.slider}
      thumbTintColor={thumbColor}
      value={value}
    />
  );
}
