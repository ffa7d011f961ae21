import { observer } from 'mobx-react-lite';

import { ConfirmationCodeStep } from './ConfirmationCodeStep';
import { PhoneNumberStep } from './PhoneNumberStep';
import { usePhoneValidationStore } from './PhoneValidationProvider';

/** The number first, then the code that was sent to it. */
export const PhoneValidationSteps = observer(function PhoneValidationSteps() {
  const { haveToInputNumber, haveToConfirm } = usePhoneValidationStore();
  if (haveToInputNumber) return <PhoneNumberStep />;
  return haveToConfirm ? <ConfirmationCodeStep /> : null;
});
