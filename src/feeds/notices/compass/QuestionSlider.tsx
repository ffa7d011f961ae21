/*
 * Draws one question as a title, a slider and a label under each end. It keeps no answer itself:
 * the value comes in with the question and goes out through onAnswer, so the parent has to pass it
 * back as currentValue.
 */
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ThumbSlider } from '@/kit/inputs/ThumbSlider';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { B1, B3 } from '@/kit/typography/texts';

import type { Question } from './useQuestions';

const styles = StyleSheet.create({
  // The thumb can be touched from here, too.
  ends: { pointerEvents: 'none' },
  end: { fontSize: 13 },
});

interface QuestionSliderProps {
  question: Question;
  /** Gets the answer when the member lets go of the slider. */
  onAnswer: (value: number) => void;
}

/** A question whose answer lies somewhere between two ends. */
export function QuestionSlider({ question, onAnswer }: QuestionSliderProps) {
  const { i18n, styles: theme } = serviceLocator;
  // Looks a text up by question and part, such as socialCompass.customizeQuestions.depth.title,
  // and hands over the question's own wording as the fallback.
  const getText = (name: string, fallback = '') =>
    i18n.tf(`socialCompass.customizeQuestions.${question.questionId}.${name}`, fallback);
  const title = getText('title', question.questionText);
  // An answer of 0 is a number and is shown as such. Null or a missing value puts the thumb at the
  // default, which does not count as an answer until the slider is released.
  const { currentValue, defaultValue } = question;
  return (
    <Column top="XL">
      <B1 bottom="S" font="medium">
        {title}
      </B1>
      <ThumbSlider
        label={title}
        maximum={question.maximumRangeValue || 100}
        minimum={question.minimumRangeValue || 0}
        onRelease={onAnswer}
        step={question.stepSize}
        thumbColor={theme.getColor('Link')}
        trackColor={theme.getColor('PrimaryBorder')}
        value={typeof currentValue === 'number' ? currentValue : defaultValue}
      />
      <Row align="centerBetween" containerStyle={styles.ends}>
        <B3 color="secondary" font="medium" style={styles.end}>
          {getText('leftText', question.minimumStepLabel)}
        </B3>
        <B3 color="secondary" font="medium" style={styles.end}>
          {getText('rightText', question.maximumStepLabel)}
        </B3>
      </Row>
    </Column>
  );
}
