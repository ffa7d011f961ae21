/*
 * Draws the form in which a member says who they are, with the country first because it decides
 * what the store asks for. The form holds no state: what is typed goes through a setter into the
 * store, and the observer draws again when a value it has read changes. Nothing is checked or sent
 * from here; the store's `validate` and `getAccountRecord` serve that.
 */
import { observer } from 'mobx-react-lite';

import { TENANT, VELMS_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { MenuItemOption } from '@/kit/menus/MenuItemOption';
import { FormScrollView } from '@/kit/screens/FormScrollView';
import { Link } from '@/kit/text/Link';
import { B1 } from '@/kit/typography/texts';
import { BankField } from './BankField';
import type { BankFormProps } from './getFriendlyFormKeys';
import { BankPhoneField } from './BankPhoneField';
import { allowedCountries } from './countries';
import { CountrySelector } from './CountrySelector';

/** Who the member is: the first of two steps to cash payouts. */
export const PayoutAccountForm = observer(function PayoutAccountForm(form: BankFormProps) {
  // The setters below are handed over as bare functions, which works because the store binds its
  // methods to itself.
  const { i18n } = serviceLocator;
  // The labels arrive as finished strings, so whoever renders this form has to work them out again
  // when the country changes.
  const { localStore: store, friendlyFormKeys: labels } = form;
  // The sentence comes in two parts so that the second alone can be a link; the accessibility
  // label joins them again.
  const agreement = i18n.t('wallet.bank.agree');
  const terms = i18n.t('wallet.bank.vmt', { TENANT });
  // The date goes in and out in different types: `setDob` stores a string, and `store.dob` gives
  // it back as a Date read in UTC. The checkbox passes no value, since `setStripeAgree` flips what
  // is there.
  return (
    <FormScrollView>
      <CountrySelector
        allowed={allowedCountries.allowedCountriesBankAccount}
        onSelected={store.setCountry}
        selected={store.details.country}
      />
      <BankField
        {...form}
        field="firstName"
        onChangeText={store.setFirstName}
        testID="firstNameInput"
      />
      <BankField
        {...form}
        field="lastName"
        onChangeText={store.setLastName}
        testID="lastNameInput"
      />
      <InputContainer
        dateFormat="ISOString"
        inputType="dateInput"
        noBottomBorder
        onChangeText={store.setDob}
        placeholder={labels.dob}
        testID="dob"
        value={store.dob}
      />
      <BankPhoneField {...form} />
      <BankField
        {...form}
        field="personalIdNumber"
        onChangeText={store.setPersonalId}
        testID="personalIdInput"
      />
      <BankField {...form} field="ssn" onChangeText={store.setSsn} testID="personalIdInput" />
      <BankField {...form} field="street" onChangeText={store.setAddress} testID="addressInput" />
      <BankField {...form} field="city" onChangeText={store.setCity} testID="cityInput" />
      <BankField {...form} field="state" onChangeText={store.setState} testID="stateInput" />
      <BankField
        {...form}
        field="postCode"
        onChangeText={store.setPostCode}
        testID="postCodeInput"
      />
      <MenuItemOption
        accessibilityLabel={`${agreement} ${terms}`}
        borderless
        mode="checkbox"
        multiLine
        onPress={store.setStripeAgree}
        selected={store.stripeAgree}
        title={
          <B1>
            {`${agreement} `}
            <Link url={`${VELMS_URI}p/monetization-terms`}>{terms}</Link>
          </B1>
        }
      />
    </FormScrollView>
  );
});
