/*
 * Lets the member type a name and pick a channel from the suggestions, then hands the channel to
 * the onSelect callback in the route params. The field and the suggestion list share one text
 * state, and either of them can change it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { KeyboardSpacingView } from '@/kit/layout/KeyboardSpacingView';
import { ModalFullScreen } from '@/kit/screens/ModalFullScreen';
import { AutoComplete } from '@/posts/autocomplete/AutoComplete';

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** Finds a channel by its name. */
export default function ChannelSelectScreen({
  navigation,
  route: { params },
}: RouteScreenProps<'ChannelSelectScreen'>) {
  const [text, setText] = useState(params.username ?? '');
  const { i18n } = serviceLocator;
  return (
    <ModalFullScreen back title={i18n.t('channelSelect.title')}>
      <KeyboardSpacingView enabled safe style={styles.fill}>
        <InputContainer
          autoComplete="username"
          autoCorrect={false}
          autofocus
          onChangeText={setText}
          placeholder={i18n.t('auth.username')}
          returnKeyType="next"
          textContentType="username"
          value={text}
        />
        <AutoComplete
          onChannelSelect={(channel) => {
            // This screen is told to close before the caller hears of the choice.
            navigation.goBack();
            params.onSelect(channel);
          }}
          onTextChange={setText}
          text={text && !text.startsWith('@') ? `@${text}` : text}
        />
      </KeyboardSpacingView>
    </ModalFullScreen>
  );
}
