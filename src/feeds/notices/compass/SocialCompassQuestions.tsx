/*
 * Loads the questions, collects the member's answers in local state and sends them together on
 * Save. Each render lays those answers over the fetched questions, and both the sliders and the
 * save read that merged list. Without questions a loading or error view takes the place of the
 * form, so there is nothing to save. onSubmit follows only after a successful post.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UNIT } from '@/foundation/styles/tokens';
import { showNotification } from '@/foundation/toasts/showNotification';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { FadeView } from '@/kit/status/FadeView';
import { B1 } from '@/kit/typography/texts';
import { useApiCall } from '@/network/rest/useApiCall';

import { QuestionSlider } from './QuestionSlider';
import { useQuestions } from './useQuestions';

/** How far the questions fade out above the button, in points. */
const FADE = 100;

const styles = StyleSheet.create({
  frame: { flex: 1 },
  // The last question can be scrolled out of the fade.
  content: { paddingHorizontal: UNIT.M, paddingTop: UNIT.M, paddingBottom: FADE },
});

/** The questionnaire about what the member likes to read. */
export const SocialCompassQuestions = observer(function SocialCompassQuestions({
  onSubmit,
}: {
  /** Called when the server has the answers. */
  onSubmit: () => void;
}) {
  const { i18n } = serviceLocator;
  const { data, isFetching, refetch } = useQuestions();
  const { post, loading } = useApiCall('api/v3/social-compass/answers');
  // Holds only what was answered on this screen, by question id. The fetched data stays as it is,
  // so fetching again does not undo an answer.
  const [answers, setAnswers] = useState<Record<string, number>>({});

  // Covers a failed load as well as a reply with a missing or empty list. Fetching is checked
  // first, so that a retry shows the loading view instead of the old error.
  if (!data?.questions?.length) {
    if (isFetching) return <CenteredLoading />;
    return <ErrorLoading message={i18n.t('cantLoad')} tryAgain={() => void refetch()} />;
  }
  // An answer given here wins over the server's: with 70 fetched, a slider released at 20 gives
  // 20, and an untouched one stays at 70. An answer of 0 wins too, since only null and undefined
  // fall through.
  const questions = data.questions.map((question) => ({
    ...question,
    currentValue: answers[question.questionId] ?? question.currentValue,
  }));

  // Questions without a value are left out, so a default that the slider merely shows is not sent
  // as the member's choice. The loose comparison drops both null and undefined but keeps 0.
  const save = async () => {
    const given = questions.filter(({ currentValue }) => currentValue != null);
    await post({
      'social-compass-answers': Object.fromEntries(
        given.map(({ questionId, currentValue }) => [questionId, currentValue]),
      ),
    });
    // Reached only if the post did not throw. After a failure neither the thanks nor onSubmit
    // follows, and the answers remain in state for another press of the button.
    showNotification(i18n.t('socialCompass.thanks', { TENANT }), 'success', 3000);
    onSubmit();
  };

  return (
    <>
      <FadeView
        backgroundColor={serviceLocator.styles.getColor('PrimaryBackgroundHighlight')}
        fadeLength={FADE}
        fades={['bottom']}
        style={styles.frame}
      >
        <BottomSheetScrollView contentContainerStyle={styles.content}>
          <B1 align="center" color="secondary">
            {i18n.t('socialCompass.questionsDesc')}
          </B1>
          {questions.map((question) => (
            <QuestionSlider
              key={question.questionId}
              onAnswer={(value) => setAnswers({ ...answers, [question.questionId]: value })}
              question={question}
            />
          ))}
        </BottomSheetScrollView>
      </FadeView>
      <BottomSheetButton action loading={loading} onPress={save} text={i18n.t('save')} />
    </>
  );
});
