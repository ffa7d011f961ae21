/*
 * Shows the form for a member's own channel and saves it as a whole. What is typed is held apart
 * from the channel and laid over it at each render, so a refresh of the store still reaches the
 * untouched fields. The save button sends that merged draft and closes the screen once the store
 * has saved it. The two pictures go through the store on their own, without waiting for the save.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { decodeText } from '@/foundation/text/decodeText';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { useSaveButton } from '@/kit/buttons/useSaveButton';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { useDebouncedCallback } from '@/kit/controls/useDebouncedCallback';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { FormScrollView } from '@/kit/screens/FormScrollView';
import { Screen } from '@/kit/screens/Screen';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import type { ProfileChanges } from '@/models/services/ChannelService';
import { LocationAutoSuggest } from './LocationAutoSuggest';
import { ProfilePictureField } from './ProfilePictureField';
import { SocialLinksField } from './SocialLinksField';

/** What the member changes about their own channel. What was typed stays until the server has it. */
export default observer(function ChannelEditScreen({
  navigation,
  route,
}: RouteScreenProps<'ChannelEdit'>) {
  const { i18n } = serviceLocator;
  const { store } = route.params;
  const { channel } = store;
  // Has a key just for what was touched, and a key that is there wins even when its value is
  // empty: with the name Ada on the channel, clearing the field gives { name: '' }, and the
  // draft's name is '' instead of Ada.
  const [changes, setChanges] = useState<ProfileChanges>({});
  // Merges into the latest state instead of that of this render, so two fields changed before the
  // next render, say name and then city, are both kept.
  const change = (more: ProfileChanges) => setChanges((held) => ({ ...held, ...more }));
  // What the member leaves alone is the channel's own, which the server may only be sending.
  const draft = {
    name: channel?.name ?? '',
    briefdescription: decodeText(channel?.briefdescription),
    city: channel?.city ?? '',
    dob: channel?.dob || undefined,
    social_profiles: [...(channel?.social_profiles ?? [])],
    ...changes,
  };
  const { bottom } = useSafeAreaInsets();
  const close = useCloseOnce();
  const page = useRef<KeyboardAwareScrollViewRef>(null);
  // Once the keyboard is up, so that the places found are above it.
  const showPlaces = useDebouncedCallback(() => page.current?.scrollToEnd(), 1000, []);

  const save = useSingleTap(async () => {
    if (!channel) return;
    try {
      // Closing waits for the save. When that fails, the screen stays open with the changes still
      // in it, ready for another try.
      await store.save(draft);
      close();
    } catch (failure) {
      if (isHandled(failure)) return;
      serviceLocator.log.exception('[ChannelEditScreen]', failure);
      showNotification(getErrorMessage(failure) || i18n.t('errorMessage'), 'danger', 3000);
    }
  });
  // Has to stand before the return below, as hooks must run in the same order whether or not the
  // channel is there yet. A press without a channel ends at the first line of save.
  useSaveButton(navigation, { onPress: save, spinner: true });
  if (!channel) return null;

  return (
    <Screen>
      <FormScrollView ref={page} contentContainerStyle={{ paddingBottom: bottom + 50 }}>
        <ProfilePictureField kind="banner" profile={store} source={channel.getBannerSource()} />
        <ProfilePictureField kind="avatar" profile={store} source={channel.getAvatarSource()} />
        <InputContainer
          multiline
          noBottomBorder
          onChangeText={(briefdescription) => change({ briefdescription })}
          placeholder={i18n.t('channel.edit.bio')}
          scrollEnabled={false}
          value={draft.briefdescription}
        />
        <InputContainer
          noBottomBorder
          onChangeText={(name) => change({ name })}
          placeholder={i18n.t('channel.edit.displayName')}
          value={draft.name}
        />
        <InputContainer
          dateFormat="ISOString"
          inputType="dateInput"
          noBottomBorder
          onChangeText={(dob) => change({ dob })}
          placeholder={i18n.t('channel.edit.dob')}
          value={draft.dob}
        />
        <LocationAutoSuggest
          onChangeText={(city) => change({ city })}
          onFocus={showPlaces}
          value={draft.city}
        />
        <SocialLinksField
          links={draft.social_profiles}
          onChange={(social_profiles) => change({ social_profiles })}
        />
      </FormScrollView>
    </Screen>
  );
});
