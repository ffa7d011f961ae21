/*
 * Shows one survey question with its answers as a list of options, of which one can be chosen. The
 * choice lives in the state of `SurveyView`; it moves the mark and enables Continue. What happens
 * next is up to the `onPressContinue` of the caller.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { Icon } from '@/kit/icons/Icon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MenuItemOption } from '@/kit/menus/MenuItemOption';
import { H4 } from '@/kit/typography/texts';
import { useSurveyData } from '../../login/carousel/useCarouselData';
import { ContinueButton } from './ContinueButton';
import { OnboardingHeader } from './OnboardingHeader';

/**
 * The radius is half of the side, 30 / 2 = 15, which makes the mark a circle.
 */
const MARK = { width: 30, height: 30, borderRadius: 15 };

const styles = themedStyleSheet({
  fill: ['flexContainer'],
  options: ['paddingHorizontal3x'],
  option: ['marginBottom2x'],
  chosen: ['bgLink', 'centered', 'marginTop2x', MARK],
  other: ['border2x', 'bcolorActive', 'marginTop2x', MARK],
});

/** A question of the network to its new members. */
export function SurveyView({ onPressContinue }: { onPressContinue: () => void }) {
  // Only the first survey is used. While there is no data, or the list is empty, this is
  // undefined: the texts stay blank, no options are drawn and Continue stays disabled.
  const survey = useSurveyData().data?.[0];
  // Holds an `optionKey`, not the `id` that serves as the React key. Another tap replaces it, and
  // nothing sets it back to undefined.
  const [chosen, setChosen] = useState<string>();
  return (
    <>
      <OnboardingHeader description={survey?.description} spaced title={survey?.title} />
      <ScrollView style={styles.fill}>
        <H4 bottom="L" horizontal="XXXL">
          {survey?.radioSurveyQuestion}
        </H4>
        <View style={styles.options}>
          {survey?.radioSurvey.map(({ id, optionKey, optionTitle, optionDescription }) => (
            <MenuItemOption
              key={id}
              borderless
              containerItemStyle={styles.option}
              icon={<Mark isChosen={optionKey === chosen} />}
              multiLine
              onPress={() => setChosen(optionKey)}
              reversedIcon
              selected={optionKey === chosen}
              subtitle={optionDescription ?? undefined}
              title={optionTitle}
            />
          ))}
        </View>
      </ScrollView>
      <ContinueButton disabled={!chosen} onPress={onPressContinue} />
    </>
  );
}

const Mark = ({ isChosen }: { isChosen: boolean }) => (
  <View style={isChosen ? styles.chosen : styles.other}>
    {isChosen && <Icon color="ButtonText" name="check" size="small" />}
  </View>
);
