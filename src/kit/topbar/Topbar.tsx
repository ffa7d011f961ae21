import { observer } from 'mobx-react-lite';
import { useContext, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IS_TENANT, TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { storesContext } from '@/models/stores/storesContext';
import { useCurrentUser } from '@/network/sessions/useCurrentUser';
import { Image } from '@/platform/Image';

import { Avatar } from '../avatar/Avatar';
import { PressableScale, type PressableScaleProps } from '../buttons/PressableScale';
import { useSingleTap } from '../buttons/useSingleTap';
import { IconButton } from '../icons/IconButton';
import { IconCircled } from '../icons/IconCircled';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { useIsDarkTheme } from '../layout/useIsDarkTheme';
import { useScrollContext } from '../lists/ScrollContext';
import { H2 } from '../typography/texts';
import { LogoAssets } from './LogoAssets';
import { useHasChatApp } from './useHasChatApp';

export const styles = StyleSheet.create({
  /** For what stands in for the bar on other screens. */
  shadow: { zIndex: 999, boxShadow: '0 1.5px 1.41px rgba(0, 0, 0, 0.35)' },
});

// The logo lies over the whole bar: only it and the buttons take touches.
const passive = { pointerEvents: 'box-none' } as const;

const layout = themedStyleSheet({
  container: ['bgPrimaryBackground', { zIndex: 999 }],
  // Behind the bar itself.
  shadow: ['absoluteFill', 'bgPrimaryBackground', styles.shadow, { zIndex: 0 }],
  inner: [{ height: 60, justifyContent: 'center' }],
  bar: ['alignSelfCenterMaxWidth', { flexDirection: 'row' }],
  logoLayer: ['absoluteFill', { alignItems: 'center', justifyContent: 'center' }, passive],
  besideChatApp: [{ marginLeft: 28 }],
  logo: [{ width: 105, height: 36, marginTop: IS_TENANT ? 0 : -14 }],
  left: [{ flex: 1, flexDirection: 'row', alignItems: 'center', marginLeft: 16 }, passive],
  leftSpacer: [{ width: 5 }],
  title: ['flexContainer', 'paddingRight2x'],
  right: [{ flexDirection: 'row', alignItems: 'center', marginRight: 16 }],
});

export interface TopbarProps {
  /** Of the screen that shows the bar. */
  navigation: Pick<AppNavigation, 'push' | 'navigate' | 'goBack'>;
  /** Takes the place of the logo and the avatar. */
  title?: string;
  showBack?: boolean;
  /** For a screen that keeps clear of the status bar by itself. */
  noInsets?: boolean;
  shadowLess?: boolean;
  onLogoPress?: PressableScaleProps['onPress'];
}

/** The bar of the tab screens: the menu, the member's own channel and the search. */
export const Topbar = observer(function Topbar({
  navigation,
  title,
  showBack = false,
  noInsets = false,
  shadowLess = false,
  onLogoPress,
}: TopbarProps) {
  const { i18n } = serviceLocator;
  const user = useCurrentUser();
  const isDark = useIsDarkTheme();
  const hasChatApp = useHasChatApp();
  const { top } = useSafeAreaInsets();
  // It stays as it is while a video fills the window, and is never too low for a window that has been enlarged.
  const highest = useRef(0);
  highest.current = Math.max(highest.current, top);
  const inset = { paddingTop: noInsets || !highest.current ? 0 : highest.current - 5 };
  useFreshBalance(user?.guid);
  const openMenu = useSingleTap(() => navigation.push('More'));

  return (
    <View style={layout.container}>
      {!shadowLess && <ScrollShadow />}
      <View style={inset}>
        <View style={layout.inner}>
          <View style={layout.bar}>
            {!title && (
              <View style={[layout.logoLayer, hasChatApp && layout.besideChatApp]}>
                <PressableScale accessibilityLabel={TENANT} hitSlop={12} onPress={onLogoPress}>
                  <Image
                    contentFit="contain"
                    source={LogoAssets[isDark ? 'LOGO_HORIZONTAL_DARK' : 'LOGO_HORIZONTAL']}
                    style={layout.logo}
                  />
                </PressableScale>
              </View>
            )}
            <View style={layout.left}>
              {showBack && (
                <IconButton
                  accessibilityLabel={i18n.t('goback')}
                  color="Icon"
                  name="chevron-left"
                  onPress={() => navigation.goBack()}
                  right="S"
                  size="huge"
                />
              )}
              <IconButton
                accessibilityLabel="Menu"
                color="Icon"
                name="menu"
                onPress={openMenu}
                right="S"
                size="large"
              />
              {title ? (
                <H2 accessibilityRole="header" numberOfLines={1} style={layout.title}>
                  {title}
                </H2>
              ) : (
                <>
                  <View style={layout.leftSpacer} />
                  {user && (
                    <Avatar
                      accessibilityLabel={user.shownName}
                      border="white"
                      onPress={() => navigation.push('Channel', { entity: user })}
                      size="tiny"
                      source={user.getAvatarSource('medium')}
                      testID="Topbar:Avatar"
                    />
                  )}
                </>
              )}
            </View>
            <View style={layout.right}>
              <PressableScale
                accessibilityLabel={i18n.t('discovery.search')}
                hitSlop={2}
                onPress={() => navigation.navigate('SearchScreen')}
              >
                <IconCircled color="PrimaryText" name="search" size="small" />
              </PressableScale>
            </View>
          </View>
        </View>
      </View>
    </View>
  );
});

/** Shows while the list below has scrolled beneath a bar that is still in sight. */
function ScrollShadow() {
  const scroll = useScrollContext();
  const style = useAnimatedStyle(() => {
    const isShown =
      scroll !== undefined &&
      scroll.scrollY.value > scroll.headerHeight &&
      scroll.translationY.value !== scroll.headerHeight;
    return { opacity: isShown ? 1 : 0 };
  });
  return scroll && <Animated.View style={[layout.shadow, style]} />;
}

/** The bar shows no balance, but whoever opens the wallet from it finds the latest there. */
function useFreshBalance(guid?: string): void {
  const wallet = useContext(storesContext)?.wallet;
  useEffect(() => {
    if (!guid || !wallet) return;
    void wallet.loadPrices();
    void wallet.getTokenAccounts();
  }, [guid, wallet]);
}
