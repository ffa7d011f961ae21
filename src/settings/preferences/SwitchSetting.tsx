/*
 * Lays out one setting as a title with its switch, and a description below if there is one. The
 * value and its handler come from the caller.
 */
import { StyleSheet } from 'react-native';

import { Switch, type SwitchProps } from '@/kit/controls/Switch';
import { Row } from '@/kit/layout/Row';
import { ScreenSection } from '@/kit/screens/ScreenSection';
import { B1, B2 } from '@/kit/typography/texts';

/**
 * The minimum height keeps the row from shrinking when an idle setting has no switch.
 */
const styles = StyleSheet.create({ row: { minHeight: 40 }, title: { flex: 1 } });

/**
 * The title also names the switch for screen readers, and the tests find it by that name.
 */
interface SwitchSettingProps extends Pick<SwitchProps, 'value' | 'onChange'> {
  title: string;
  description?: string;
  /** There is nothing to choose at the moment. */
  isIdle?: boolean;
}

/** What the member can switch, and what that does. */
export const SwitchSetting = ({ title, description, isIdle, ...props }: SwitchSettingProps) => (
  <ScreenSection top="L">
    <Row align="centerBetween" containerStyle={styles.row}>
      <B1 containerStyle={styles.title} right="M">
        {title}
      </B1>
      {!isIdle && <Switch accessibilityLabel={title} {...props} />}
    </Row>
    {description && (
      <B2 color="secondary" top="S">
        {description}
      </B2>
    )}
  </ScreenSection>
);
