/*
 * Binds one text of the payout details to an input: the value and the placeholder are looked up by
 * the field's name, while the setter and test ID are passed on by the parent.
 */
import { observer } from 'mobx-react-lite';

import { InputContainer } from '@/kit/inputs/InputContainer';
import type { PayoutDetails } from '../../payoutDetails';
import type { BankFormProps } from './getFriendlyFormKeys';
import type { FormField } from './createBankInfoStore';

/**
 * Names whose value is not a string or null map to never and drop out, so a field of another type
 * is refused at compile time.
 */
type TextField = Extract<
  FormField,
  {
    [Name in keyof PayoutDetails]: PayoutDetails[Name] extends string | null ? Name : never;
  }[keyof PayoutDetails]
>;

interface BankFieldProps extends BankFormProps {
  field: TextField;
  onChangeText: (text: string) => void;
  testID: string;
}

/** A text that the processor wants to know; nothing where the chosen country does not ask for it. */
export const BankField = observer(function BankField({
  localStore,
  friendlyFormKeys,
  field,
  ...inputProps
}: BankFieldProps) {
  if (!localStore.isAsked(field)) return null;
  return (
    <InputContainer
      {...inputProps}
      autoCorrect={false}
      noBottomBorder
      placeholder={friendlyFormKeys[field]}
      selectTextOnFocus
      value={localStore.details[field] ?? ''}
    />
  );
});
