/*
 * Draws the three password fields and connects them to a store, which holds their values, their
 * errors and whether the new password has the focus. The header button and the send key of the
 * last field both lead to the store's save. When that succeeds, the store calls back to leave the
 * screen and to report the change.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { useSaveButton } from '@/kit/buttons/useSaveButton';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import type { InputControls } from '@/kit/inputs/Input';
import { PasswordChecklist } from '@/kit/inputs/PasswordChecklist';
import { PasswordInput } from '@/kit/inputs/PasswordInput';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { FormScrollView } from '@/kit/screens/FormScrollView';
import { Screen } from '@/kit/screens/Screen';
import { createPasswordStore } from './createPasswordStore';

const styles = themedStyleSheet({
  form: ['paddingTop3x'],
  rules: ['paddingLeft3x', 'paddingBottom3x'],
  current: ['paddingBottom7x'],
});

/** Replaces the password of the account. */
export default observer(function SettingsPasswordScreen({
  navigation,
}: RouteScreenProps<'SettingsPassword'>) {
  const { i18n } = serviceLocator;
  // These two refs serve only to move the focus on when "next" is pressed.
  const newPassword = useRef<InputControls>(null);
  const confirmation = useRef<InputControls>(null);
  const close = useCloseOnce();
  // The initializer runs once per mount, so the store and the typed passwords survive each new
  // render.
  const [store] = useState(() =>
    createPasswordStore(() => {
      // Who has left meanwhile stays where they are.
      if (close()) navigation.popToTop();
      // Shown even if the member has left the screen by now, since the password has changed all
      // the same.
      showNotification(serviceLocator.i18n.t('settings.passwordChanged'), 'success');
    }),
  );
  // One guarded function serves both the header button and the keyboard, so using the two in quick
  // succession counts as a double tap.
  const save = useSingleTap(store.save);
  useSaveButton(navigation, { onPress: save, spinner: true });
  // Shared by the first two fields. With "submit" the key does not blur the field by itself, and
  // the handler moves the focus to the next one.
  const next = {
    returnKeyLabel: i18n.t('auth.nextLabel'),
    returnKeyType: 'next',
    submitBehavior: 'submit',
  } as const;

  // The rules and the current password take turns in one place. The current field is unmounted
  // meanwhile, but its text is kept in the store. The new password field stands outside that
  // choice, so it stays mounted and keeps its focus during the swap. The confirmation field never
  // brings up the rules, as it has no focus handler.
  return (
    <Screen>
      <FormScrollView contentContainerStyle={styles.form}>
        {store.passwordFocused ? (
          <View style={styles.rules}>
            <PasswordChecklist password={store.newPassword} />
          </View>
        ) : (
          <View style={styles.current}>
            <PasswordInput
              {...next}
              autoComplete="current-password"
              error={store.currentPasswordError}
              onChangeText={store.setCurrentPassword}
              onSubmitEditing={() => newPassword.current?.focus()}
              placeholder={i18n.t('settings.currentPassword')}
              testID="currentPasswordInput"
              value={store.currentPassword}
            />
          </View>
        )}
        <PasswordInput
          {...next}
          ref={newPassword}
          autoComplete="new-password"
          error={store.newPasswordError}
          noBottomBorder
          onBlur={() => store.setPasswordFocused(false)}
          onChangeText={store.setNewPassword}
          onFocus={() => store.setPasswordFocused(true)}
          onSubmitEditing={() => confirmation.current?.focus()}
          placeholder={i18n.t('settings.newPassword')}
          testID="newPasswordInput"
          value={store.newPassword}
        />
        <PasswordInput
          ref={confirmation}
          autoComplete="new-password"
          error={store.confirmationPasswordError}
          onBlur={() => store.setPasswordFocused(false)}
          onChangeText={store.setConfirmationPassword}
          onSubmitEditing={save}
          placeholder={i18n.t('settings.confirmNewPassword')}
          returnKeyLabel={i18n.t('auth.submitLabel')}
          returnKeyType="send"
          testID="confirmationPasswordPasswordInput"
          value={store.confirmationPassword}
        />
      </FormScrollView>
    </Screen>
  );
});
