import type { ReactNode } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { InputContainer, type InputContainerProps } from '@/kit/inputs/InputContainer';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { FormScrollView } from '@/kit/screens/FormScrollView';
import { ModalFullScreen } from '@/kit/screens/ModalFullScreen';
import { B1 } from '@/kit/typography/texts';
import { useIgnoredBackButton } from '../useIgnoredBackButton';

const styles = themedStyleSheet({ text: ['colorPrimaryText'] });

interface CodeConfirmScreenProps extends Pick<
  InputContainerProps,
  | 'autoComplete'
  | 'error'
  | 'keyboardType'
  | 'maxLength'
  | 'onChangeText'
  | 'placeholder'
  | 'selectTextOnFocus'
  | 'value'
> {
  title: string;
  description: string;
  /** Under the field. */
  detail?: ReactNode;
  /** Of the close button; without it the screen cannot be left. */
  onBack?: () => void;
  /** Takes what was entered. */
  onVerify?: () => unknown;
  isVerifying?: boolean;
}

/** Asks for a code that the member has been sent. */
export function CodeConfirmScreen({
  title,
  description,
  detail,
  onBack,
  onVerify,
  isVerifying,
  ...inputProps
}: CodeConfirmScreenProps) {
  useIgnoredBackButton();
  return (
    <ModalFullScreen
      back={Boolean(onBack)}
      extra={
        onVerify && (
          <Button loading={isVerifying} mode="flat" onPress={onVerify} size="small" type="action">
            {serviceLocator.i18n.t('verify')}
          </Button>
        )
      }
      onBack={onBack}
      title={title}
    >
      <FormScrollView bottomOffset={100}>
        <B1 color="secondary" horizontal="L" vertical="XL">
          {description}
        </B1>
        <InputContainer
          // Another kind of code has another keyboard.
          key={inputProps.placeholder}
          {...inputProps}
          autoCorrect={false}
          autoFocus
          labelStyle={styles.text}
          onSubmitEditing={onVerify}
        />
        {detail}
      </FormScrollView>
    </ModalFullScreen>
  );
}
