/*
 * Shows the download of a new version with its number, a bar and the percentage as text. The
 * screen keeps no state: the update service opens it, changes the observables it reads, and leaves
 * it again.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Screen } from '@/kit/screens/Screen';
import { LogoAssets } from '@/kit/topbar/LogoAssets';
import { B1, H3 } from '@/kit/typography/texts';
import { Image } from '@/platform/Image';

/**
 * The track hides what overflows, so the square ends of the bar follow its rounded corners.
 */
const styles = themedStyleSheet({
  page: ['flexContainer', 'centered', 'padding4x'],
  card: ['bgPrimaryBackground', 'alignCenter', 'padding6x', { borderRadius: 15 }],
  logo: [{ width: 80, height: 90 }],
  track: [
    'bgTertiaryBackground',
    { width: '100%', height: 6, borderRadius: 3, overflow: 'hidden' },
  ],
  bar: ['bgLink', { height: '100%' }],
});

/** The new version of the app on its way. */
export default observer(function UpdatingScreen() {
  const { i18n } = serviceLocator;
  // These must be read while the component renders, since observer draws it anew only for what was
  // read then. At a progress of 40 the bar is 40% wide.
  const { progress, version } = serviceLocator.resolve('update');
  return (
    <Screen background="secondary" safe>
      <View style={styles.page}>
        <View style={styles.card}>
          <Image contentFit="contain" source={LogoAssets.LOGO_SQUARED} style={styles.logo} />
          <H3 align="center" vertical="L">
            {i18n.t('update.title', { version })}
          </H3>
          <View
            accessibilityRole="progressbar"
            aria-valuemax={100}
            aria-valuenow={progress}
            style={styles.track}
          >
            <View style={[styles.bar, { width: `${progress}%` }]} />
          </View>
          <B1 align="center" top="M">{`${i18n.t('downloading')} ${progress}%`}</B1>
        </View>
      </View>
    </Screen>
  );
});
