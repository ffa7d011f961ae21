import Slider from '@react-native-community/slider';
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { B1, B3 } from '@/kit/typography/texts';

import type { Question } from './useQuestions';

const styles = StyleSheet.create({ slider: { height: 40 } });

interface QuestionSliderProps {
  question: Question;
  /** Gets the answer when the member lets go of the slider. */
  onAnswer: (value: number) => void;
}

/** A question whose answer lies somewhere between two ends. */
export function QuestionSlider({ question, onAnswer }: QuestionSliderProps) {
  const { i18n, styles: theme } = serviceLocator;
  const getText = (name: string, fallback = '') =>
    i18n.tf(`socialCompass.customizeQuestions.${question.questionId}.${name}`, fallback);
  const title = getText('title', question.questionText);
  const trackColor = theme.getColor('PrimaryBorder');
  return (
    <Column top="XL">
      <B1 bottom="S" font="medium">
        {title}
      </B1>
      <Slider
        accessibilityLabel={title}
        maximumTrackTintColor={trackColor}
        maximumValue={question.maximumRangeValue || 100}
        minimumTrackTintColor={trackColor}
        minimumValue={question.minimumRangeValue || 0}
        onSlidingComplete={onAnswer}
        step={question.stepSize}
        style={styles.slider}
        thumbTintColor={theme.getColor('Link')}
        value={question.currentValue ?? question.defaultValue}
      />
      <Row align="centerBetween">
        <B3 color="secondary" font="medium">
          {getText('leftText', question.minimumStepLabel)}
        </B3>
        <B3 color="secondary" font="medium">
          {getText('rightText', question.maximumStepLabel)}
        </B3>
      </Row>
    </Column>
  );
}
