import { memo } from 'react';
import { Switch, type SwitchProps } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

const OFF = '#767577';
const THUMB_ON = '#ffffff';
const THUMB_OFF = '#f4f3f4';
/** React Native Web has a colour of its own for the thumb of a switch that is on. */
const webProps = { activeThumbColor: THUMB_ON };

export type ToggleProps = Pick<
  SwitchProps,
  'value' | 'onValueChange' | 'style' | 'accessibilityLabel' | 'testID'
>;

/** The platform's switch in the colours of the app. */
export const Toggle = memo(function Toggle(props: ToggleProps) {
  return (
    <Switch
      {...props}
      {...webProps}
      ios_backgroundColor={OFF}
      thumbColor={props.value ? THUMB_ON : THUMB_OFF}
      trackColor={{ false: OFF, true: serviceLocator.styles.getColor('Link') }}
    />
  );
});
