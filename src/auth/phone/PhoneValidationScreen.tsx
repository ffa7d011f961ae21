/*
 * Hosts the steps that validate a phone number, with an optional description above them. The
 * provider's store calls confirm once the number is accepted; that records the rewards, closes the
 * screen and then tells whoever opened it.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { FormScrollView } from '@/kit/screens/FormScrollView';
import { ModalContainer } from '@/kit/sheets/ModalContainer';
import { MText } from '@/kit/typography/MText';
import { getStores } from '@/models/stores/getStores';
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
  // The route may be opened without params, hence the empty object.
  const { onConfirm, description } = route.params ?? {};
  const close = useCloseOnce();
  // Rewards are set even if the member has left in the meantime, since the number is confirmed all
  // the same. onConfirm depends on close() having closed the screen, and runs after it, so a
  // caller can navigate from the screen below.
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
      <FormScrollView
        // The button below the field is to be seen, too.
        bottomOffset={110}
        contentContainerStyle={styles.steps}
      >
        {description && <MText style={styles.description}>{description}</MText>}
        <PhoneValidationProvider onConfirm={confirm}>
          <PhoneValidationSteps />
        </PhoneValidationProvider>
      </FormScrollView>
    </ModalContainer>
  );
}
