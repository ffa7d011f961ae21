/*
 * Takes the phone number and asks the store to send a code to it. The field reports each change to
 * the store but gets no value back from it. The submit key and the button both run joinAction, and
 * its error appears between the label and the field.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { Pressable } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { InputControls } from '@/kit/inputs/Input';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { PhoneInput } from '@/kit/phone/PhoneInput';
import { LiveText } from '@/kit/typography/LiveText';
import { MText } from '@/kit/typography/MText';
import { usePhoneValidationStore } from './PhoneValidationProvider';
import { StepButton } from './StepButton';

const styles = themedStyleSheet({
  box: [
    'bgPrimaryBackgroundHighlight',
    'bcolorPrimaryBorder',
    'borderTopHair',
    'borderBottomHair',
    { paddingTop: 15, paddingLeft: 22 },
  ],
  label: ['colorSecondaryText', 'fontL', 'textLeft'],
  error: ['colorAlert', 'fontS'],
});

/** Asks for the number and has a code sent to it. */
export const PhoneNumberStep = observer(function PhoneNumberStep() {
  const { i18n } = serviceLocator;
  const store = usePhoneValidationStore();
  // Lets a press anywhere in the box focus the field. The box itself is kept out of the
  // accessibility tree and the tab order, so the field is reached directly.
  const field = useRef<InputControls>(null);
  // Used twice: as the visible text and as the field's accessible name, which a separate text
  // would not give it.
  const label = i18n.t('onboarding.phoneNumber');
  return (
    <>
      <Pressable
        accessible={false}
        onPress={() => field.current?.focus()}
        style={styles.box}
        tabIndex={-1}
      >
        <MText style={styles.label}>{label}</MText>
        {store.error !== '' && (
          <LiveText>
            <MText style={styles.error}>{store.error}</MText>
          </LiveText>
        )}
        <PhoneInput
          ref={field}
          accessibilityLabel={label}
          autoFocus
          onChangeText={store.setPhone}
          onSubmitEditing={store.joinAction}
        />
      </Pressable>
      <StepButton loading={store.inProgress} onPress={store.joinAction}>
        {i18n.t('onboarding.send')}
      </StepButton>
    </>
  );
});
