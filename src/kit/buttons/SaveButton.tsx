/*
 * Wraps a flat, small action button in a spacer that takes the caller's `style`, so a form can
 * place the button without altering its look. The props type lets through state and the press
 * handler, but not mode, size or type.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Spacer } from '../layout/Spacer';
import { Button } from './Button';
import type { ButtonComponentProps } from './ButtonComponent';

export interface SaveButtonProps extends Pick<
  ButtonComponentProps,
  'disabled' | 'onPress' | 'spinner'
> {
  /** "Save" by default. */
  text?: string;
  style?: StyleProp<ViewStyle>;
}

/** The button in the header of a form. */
export function SaveButton({ text, style, ...buttonProps }: SaveButtonProps) {
  return (
    <Spacer containerStyle={style}>
      <Button mode="flat" size="small" type="action" {...buttonProps}>
        {text ?? serviceLocator.i18n.t('save')}
      </Button>
    </Spacer>
  );
}
