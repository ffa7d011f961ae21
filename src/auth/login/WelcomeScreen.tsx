/*
 * Lays out the start of the app for someone without an account: a logo or carousel at the top,
 * depending on whether the build is a tenant's, and the ways to sign in beneath. A link to the
 * developer tools is added while developer mode is active.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Screen } from '@/kit/screens/Screen';
import { B1 } from '@/kit/typography/texts';
import { OnboardingCarousel } from './carousel/OnboardingCarousel';
import { TenantLogo } from './TenantLogo';
import { WaysIn } from './WaysIn';

/**
 * The ways in fill the height that is left and sit at its bottom. The developer link is positioned
 * absolutely, so showing it moves nothing else.
 */
const styles = StyleSheet.create({
  waysIn: { flex: 1, justifyContent: 'flex-end', alignItems: 'center', padding: 32 },
  devOptions: { position: 'absolute', top: 36, right: 0, padding: 20 },
});

/** The first thing a visitor sees. */
export default observer(function WelcomeScreen() {
  const { navigation, resolve } = serviceLocator;
  return (
    <Screen hasMaxWidth={false} safe>
      {IS_TENANT ? <TenantLogo /> : <OnboardingCarousel />}
      <View style={styles.waysIn}>
        <WaysIn />
      </View>
      {resolve('devMode').isActive && (
        <View style={styles.devOptions}>
          <B1 color="link" onPress={() => navigation.navigate('DevTools')}>
            Dev Options
          </B1>
        </View>
      )}
    </Screen>
  );
});
