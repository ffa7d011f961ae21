/*
 * Asks for a username and password, or for the password alone when the account is known, and hands
 * them to a login store. The store is made once per mounted form and holds the input, the progress
 * and whether errors show; the form only draws them and passes events on. Observing it is what
 * redraws the fields as the member types.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { InputControls } from '@/kit/inputs/Input';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { PasswordInput } from '@/kit/inputs/PasswordInput';
import { Row } from '@/kit/layout/Row';
import { B1 } from '@/kit/typography/texts';
import { UserModel } from '@/models/entities/UserModel';
import { CredentialsForm } from '../CredentialsForm';
import { FormButton } from '../FormButton';
import { AccountRow } from './AccountRow';
import { createLoginStore } from './createLoginStore';

interface LoginFormProps {
  /** Asks for nothing but the password of an account that is known. */
  relogin?: boolean;
  /** Its position among the stored accounts; the one in use by default. */
  sessionIndex?: number;
}

export const LoginForm = observer(function LoginForm({
  relogin = false,
  sessionIndex,
}: LoginFormProps) {
  const { i18n } = serviceLocator;
  // Looked up on the first render only. The store below is made with this member's username, so
  // the row shown and the account signed in to stay the same even if the props change later.
  const [member] = useState(() => (relogin ? findMember(sessionIndex) : undefined));
  const [store] = useState(() => createLoginStore(member?.username));
  const password = useRef<InputControls>(null);
  // The effect does nothing but return store.leave as its cleanup, so it runs when the form
  // unmounts.
  useEffect(() => store.leave, [store]);

  // An empty field is no error until the store sets showErrors, so a form just opened shows none.
  const requiredIf = (isEmpty: boolean) =>
    store.showErrors && isEmpty ? i18n.t('auth.fieldRequired') : undefined;

  // One field takes the focus at the start: the username, or the password if the member is known.
  // The "submit" behaviour keeps the username from losing focus by itself, so the keyboard stays
  // up while focus moves on to the password.
  return (
    <CredentialsForm>
      {member ? (
        <AccountRow member={member} />
      ) : (
        <InputContainer
          autoComplete="username"
          autoCorrect={false}
          autofocus
          error={requiredIf(!store.username)}
          maxLength={50}
          noBottomBorder
          onChangeText={store.setUsername}
          onSubmitEditing={() => password.current?.focus()}
          placeholder={i18n.t('auth.username')}
          returnKeyLabel={i18n.t('auth.nextLabel')}
          returnKeyType="next"
          submitBehavior="submit"
          testID="usernameInput"
          value={store.username}
        />
      )}
      <PasswordInput
        ref={password}
        autoComplete="current-password"
        autofocus={Boolean(member)}
        error={requiredIf(!store.password)}
        onChangeText={store.setPassword}
        onSubmitEditing={() => void store.onLoginPress()}
        returnKeyLabel={i18n.t('auth.submitLabel')}
        returnKeyType="send"
        testID="userPasswordInput"
        value={store.password}
      />
      <FormButton
        horizontal="XL"
        loading={store.inProgress}
        onPress={store.onLoginPress}
        testID="loginButton"
        top="XXL"
        type="action"
      >
        {i18n.t('auth.login')}
      </FormButton>
      <Row align="centerBoth" top="L2">
        <B1 color="link" onPress={store.onForgotPress}>
          {i18n.t('auth.forgot')}
        </B1>
      </Row>
    </CredentialsForm>
  );
});

function findMember(sessionIndex?: number): UserModel {
  const { session } = serviceLocator;
  // Compared with undefined because 0 is a valid position, which a plain truth test would pass
  // over. With no index, or none stored there, the user of the current session is taken.
  const stored = sessionIndex === undefined ? undefined : session.getSessionForIndex(sessionIndex);
  return stored ? UserModel.create(stored.user) : session.getUser();
}
