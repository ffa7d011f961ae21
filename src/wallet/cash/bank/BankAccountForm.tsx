/*
 * Lets the member choose the bank's country and type the account and routing numbers, and a phone
 * number if a valid one is lacking. Values live in the store passed in by the screen; the inputs
 * write to it through its setters, and the screen does the saving.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MenuSubtitle } from '@/kit/menus/MenuSubtitle';
import { FormScrollView } from '@/kit/screens/FormScrollView';
import { BankField } from './BankField';
import type { BankFormProps } from './getFriendlyFormKeys';
import { BankPhoneField } from './BankPhoneField';
import { allowedCountries } from './countries';
import { CountrySelector } from './CountrySelector';

/** Which bank the money goes to: the second of two steps to cash payouts. */
export const BankAccountForm = observer(function BankAccountForm(form: BankFormProps) {
  const { localStore: store } = form;
  const { country, phoneNumber } = store.details;
  // The number as it was when the form appeared. Someone who starts without one types until it is
  // valid; as it then differs from this one, the field stays instead of vanishing under their
  // fingers. A number that was valid from the start, and still suits the country, shows no field.
  const [heldNumber] = useState(phoneNumber);
  // The bank wants a number too, and most members have given it in the first step.
  const isNumberMissing =
    phoneNumber !== heldNumber || !store.validate({ country, phoneNumber }, 'phoneNumber');
  return (
    <FormScrollView>
      <MenuSubtitle>{serviceLocator.i18n.t('wallet.bank.finish')}</MenuSubtitle>
      <CountrySelector
        allowed={allowedCountries.allowedCountriesBankAccount}
        onSelected={store.setCountry}
        selected={country}
      />
      <BankField
        {...form}
        field="accountNumber"
        onChangeText={store.setIban}
        testID="accountNumberInput"
      />
      <BankField
        {...form}
        field="routingNumber"
        onChangeText={store.setSortCode}
        testID="routingNumberInput"
      />
      {isNumberMissing && <BankPhoneField {...form} />}
    </FormScrollView>
  );
});
