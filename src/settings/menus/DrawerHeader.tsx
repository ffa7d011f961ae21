/*
 * Draws the top of the menu: a back button, the user's avatar and names, and a button to the
 * account switcher. Avatar and names share one action that opens the user's channel, if the
 * current navigation can open it. As an observer it follows changes to the user's name.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { Avatar } from '@/kit/avatar/Avatar';
import { DoubleTapShield } from '@/kit/buttons/DoubleTapShield';
import { IconButton } from '@/kit/icons/IconButton';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1, H3 } from '@/kit/typography/texts';
import type { UserModel } from '@/models/entities/UserModel';
import { canOpen } from './createEntry';

/**
 * The names take the width left between the avatar and the account button; each is cut to one
 * line.
 */
const styles = themedStyleSheet({
  header: [
    'rowJustifyStart',
    'alignCenter',
    'paddingVertical4x',
    'paddingHorizontal3x',
    'borderBottomHair',
    'bcolorPrimaryBorder',
  ],
  names: ['flexContainer', 'paddingHorizontal3x'],
});

/** Who is signed in, with the way to the other accounts of the device. */
export const DrawerHeader = observer(function DrawerHeader({
  navigation,
  user,
}: {
  navigation: AppNavigation;
  user: UserModel;
}) {
  const { i18n } = serviceLocator;
  // Where the channel cannot be opened this is undefined, and that one value settles the rest: the
  // avatar gets no press action, and the names are disabled and not announced as a link.
  const openChannel = canOpen(navigation, 'Channel')
    ? () => navigation.push('Channel', { entity: user })
    : undefined;
  const username = `@${user.username}`;
  return (
    <View style={styles.header}>
      <IconButton
        accessibilityLabel={i18n.t('goback')}
        name="chevron-left"
        onPress={() => navigation.goBack()}
        size="huge"
      />
      <Avatar
        accessibilityLabel={user.name || username}
        onPress={openChannel}
        size="medium"
        source={user.getAvatarSource('medium')}
      />
      <Pressable
        accessibilityRole={openChannel && 'link'}
        disabled={!openChannel}
        onPress={openChannel}
        style={styles.names}
      >
        <H3 font="bold" numberOfLines={1}>
          {user.name || username}
        </H3>
        {user.name !== '' && (
          <B1 color="secondary" numberOfLines={1}>
            {username}
          </B1>
        )}
      </Pressable>
      <IconButton
        accessibilityLabel={i18n.t('multiUser.switchChannel')}
        name="account-multi"
        onPress={() => navigation.navigate('MultiUserScreen')}
      />
      <DoubleTapShield />
    </View>
  );
});
