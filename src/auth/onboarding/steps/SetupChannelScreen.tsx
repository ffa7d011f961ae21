/*
 * Edits a member's name, bio and picture on one form. Both texts live in local state, while the
 * picture goes through a ChannelProfile that the form shares with AvatarPicker. A save sends the
 * texts to the server first, then copies them into the session's user, starts a reload of that
 * user and closes the screen. If the server refuses, the form stays open with what was typed.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { decodeText } from '@/foundation/text/decodeText';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { Button } from '@/kit/buttons/Button';
import { LegacyButton } from '@/kit/buttons/LegacyButton';
import { useBusyTap } from '@/kit/buttons/useBusyTap';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { FormScrollView } from '@/kit/screens/FormScrollView';
import { ModalContainer } from '@/kit/sheets/ModalContainer';
import { ChannelProfile } from '@/models/stores/ChannelProfile';
import { AvatarPicker } from './AvatarPicker';

const styles = themedStyleSheet({
  frame: ['alignSelfCenterMaxWidth'],
  fill: ['flexContainer'],
  content: [{ flexGrow: 1 }],
  button: ['marginVertical4x'],
});

/** What others see first of a member: name, a few words and a picture. */
export default observer(function SetupChannelScreen({
  navigation,
}: RouteScreenProps<'SetupChannel'>) {
  const { i18n, session } = serviceLocator;
  // The initializer function makes one profile for the life of the screen. A bare new
  // ChannelProfile() would build another on each render.
  const [profile] = useState(() => new ChannelProfile());
  const [name, setName] = useState(session.getUser().name);
  // Read once, as is the name: later changes to the session's user, such as those from a reload,
  // do not overwrite what is being typed.
  const [bio, setBio] = useState(() => decodeText(session.getUser().briefdescription));
  // Shows a second save button in the header while the keyboard is up. The selector limits renders
  // to changes of this one flag.
  const isTyping = useKeyboardState(({ isVisible }) => isVisible);
  const close = useCloseOnce();

  // Both save buttons share this handler, but only the lower one shows isSaving.
  const { isBusy: isSaving, press: save } = useBusyTap(async () => {
    const changes = { briefdescription: bio, name };
    try {
      await profile.save(changes);
      // Has to follow the awaited save: a failure jumps to the catch, and the session keeps the
      // old texts.
      session.getUser().assign(changes);
      // Not awaited, so the screen closes without waiting for the reload.
      void session.loadUser();
      close();
    } catch (failure) {
      // What was typed stays, to be sent again.
      if (!isHandled(failure)) showNotification(i18n.t('errorMessage'), 'danger');
    }
  });

  return (
    <ModalContainer
      contentContainer={styles.frame}
      leftButton={
        isTyping ? (
          <Button mode="flat" onPress={save} size="small" spinner type="action">
            {i18n.t('save')}
          </Button>
        ) : undefined
      }
      onPressBack={() => navigation.goBack()}
      title={i18n.t('onboarding.setupChannel')}
    >
      <FormScrollView contentContainerStyle={styles.content}>
        <InputContainer
          noBottomBorder
          onChangeText={setName}
          placeholder={i18n.t('channel.edit.displayName')}
          value={name}
        />
        <InputContainer
          multiline
          onChangeText={setBio}
          placeholder={i18n.t('channel.edit.bio')}
          scrollEnabled={false}
          value={bio}
        />
        <AvatarPicker profile={profile} />
        <View style={styles.fill} />
        <LegacyButton
          containerStyle={styles.button}
          loading={isSaving}
          onPress={save}
          text={i18n.t('save')}
        />
      </FormScrollView>
    </ModalContainer>
  );
});
