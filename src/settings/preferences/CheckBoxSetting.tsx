/*
 * Lays out a scrolling screen with a description above a single checkbox. It keeps no state.
 */
import { CheckBox, type CheckBoxProps } from '@/kit/controls/CheckBox';
import { Screen } from '@/kit/screens/Screen';
import { ScreenSection } from '@/kit/screens/ScreenSection';
import { B1 } from '@/kit/typography/texts';

/**
 * Both go straight to the checkbox, so the tick changes once the caller renders again with another
 * `checked`.
 */
interface CheckBoxSettingProps extends Pick<CheckBoxProps, 'checked' | 'onPress'> {
  title: string;
  description: string;
}

/** A screen with one thing to tick. */
export const CheckBoxSetting = ({ title, description, ...props }: CheckBoxSettingProps) => (
  <Screen scroll>
    <ScreenSection vertical="L">
      <B1 bottom="L" color="secondary">
        {description}
      </B1>
      <CheckBox accessibilityLabel={title} title={<B1>{title}</B1>} {...props} />
    </ScreenSection>
  </Screen>
);
