/*
 * Draws the registration form and, beside it, the captcha sheet. The register store holds the
 * values and rules, and gets callbacks to open or close the captcha and to scroll up. The button
 * and the send key of the password field both call onRegisterPress, and the captcha's answer comes
 * back through onCaptchResult. The next key leads from the name to the email and on to the
 * password.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Platform, type ScrollView } from 'react-native';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { InputControls } from '@/kit/inputs/Input';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { PasswordInput } from '@/kit/inputs/PasswordInput';
import { CredentialsForm } from '../../CredentialsForm';
import { FormButton } from '../../FormButton';
import { Agreements } from './Agreements';
import { type CaptchaControls, CaptchaModal } from './CaptchaModal';
import { createRegisterStore } from './createRegisterStore';

export const RegisterForm = observer(function RegisterForm() {
  const { i18n, styles } = serviceLocator;
  const scrollView = useRef<ScrollView>(null);
  const captcha = useRef<CaptchaControls>(null);
  const email = useRef<InputControls>(null);
  const password = useRef<InputControls>(null);
  // The store is made during the first render, when the refs are still empty. The callbacks
  // therefore read `current` only when they are called, and do nothing if the component behind it
  // is not mounted.
  const [store] = useState(() =>
    createRegisterStore({
      captcha: { show: () => captcha.current?.show(), hide: () => captcha.current?.hide() },
      scrollToTop: () => scrollView.current?.scrollTo({ y: 0, animated: true }),
    }),
  );
  // Returns leave as the cleanup instead of calling it, so it runs when the form unmounts. This is
  // how the store learns that the member went away, perhaps with a registration still on its way.
  useEffect(() => store.leave, [store]);
  // 'submit' keeps the field from blurring by itself, so the keyboard stays up while
  // onSubmitEditing moves the focus. `as const` keeps the literal types that the input's props ask
  // for.
  const next = {
    autoCorrect: false,
    noBottomBorder: true,
    returnKeyLabel: i18n.t('auth.nextLabel'),
    returnKeyType: 'next',
    submitBehavior: 'submit',
  } as const;

  // The password has two kinds of help: the validator shows while a focused field holds an
  // invalid, non-empty password, and the error shows once the store has turned showErrors on. The
  // captcha stands outside CredentialsForm, so it does not scroll with the fields.
  return (
    <>
      <CredentialsForm ref={scrollView}>
        <InputContainer
          {...next}
          autoComplete={Platform.OS === 'android' ? 'username-new' : 'username'}
          autofocus
          error={store.usernameError}
          maxLength={50}
          onChangeText={store.setUsername}
          onSubmitEditing={() => email.current?.focus()}
          placeholder={i18n.t('auth.username')}
          testID="usernameInput"
          value={store.username}
        />
        <InputContainer
          {...next}
          ref={email}
          autoComplete="email"
          error={store.emailError}
          keyboardType="email-address"
          onBlur={store.emailInputBlur}
          onChangeText={store.setEmail}
          onSubmitEditing={() => password.current?.focus()}
          placeholder={i18n.t('auth.email')}
          testID="emailInput"
          value={store.email}
        />
        <PasswordInput
          ref={password}
          autoComplete="new-password"
          error={
            store.showErrors && !store.isPasswordValid
              ? i18n.t('settings.invalidPassword')
              : undefined
          }
          onBlur={store.blur}
          onChangeText={store.setPassword}
          onFocus={store.focus}
          onSubmitEditing={store.onRegisterPress}
          returnKeyLabel={i18n.t('auth.submitLabel')}
          returnKeyType="send"
          showValidator={store.focused && store.password !== '' && !store.isPasswordValid}
          testID="passwordInput"
          tooltipBackground={styles.getColor('TertiaryBackground')}
          value={store.password}
        />
        <Agreements store={store} />
        <FormButton
          horizontal="L"
          loading={store.inProgress}
          onPress={store.onRegisterPress}
          testID="registerButton"
          top="L"
          type="action"
        >
          {i18n.t('auth.createChannel', { TENANT })}
        </FormButton>
      </CredentialsForm>
      <CaptchaModal ref={captcha} onResult={store.onCaptchResult} />
    </>
  );
});
