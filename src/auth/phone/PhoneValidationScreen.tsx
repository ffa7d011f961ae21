import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { ModalContainer } from '@/kit/sheets/ModalContainer';
import { MText } from '@/kit/typography/MText';
import { getStores } from '@/models/stores/getStores';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { PhoneValidationProvider } from './PhoneValidationProvider';
import { PhoneValidationSteps } from './PhoneValidationSteps';

const styles = themedStyleSheet({
  content: ['alignSelfCenterMaxWidth'],
  steps: ['paddingTop5x'],
  description: [
    'colorSecondaryText',
    'fontLM',
    'textCenter',
    'paddingHorizontal4x',
    'marginBottom5x',
  ],
});

/** Lets the member prove that a phone number is theirs, and with it that they are one person. */
export default function PhoneValidationScreen({
  navigation,
  route,
}: RouteScreenProps<'PhoneValidation'>) {
  const { onConfirm, description } = route.params ?? {};
  const close = useCloseOnce();
  const confirm = () => {
    getStores().user.setRewards(true);
    if (close()) onConfirm?.();
  };
  return (
    <ModalContainer
      contentContainer={styles.content}
      onPressBack={() => navigation.goBack()}
      title={serviceLocator.i18n.t('wallet.phoneVerification')}
    >
      <KeyboardAwareScrollView
        // The button below the field is to be seen, too.
        bottomOffset={110}
        contentContainerStyle={styles.steps}
        keyboardShouldPersistTaps="handled"
      >
        {description && <MText style={styles.description}>{description}</MText>}
        <PhoneValidationProvider onConfirm={confirm}>
          <PhoneValidationSteps />
        </PhoneValidationProvider>
      </KeyboardAwareScrollView>
    </ModalContainer>
  );
}
