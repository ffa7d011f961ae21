import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { getMaxFeedWidth } from '@/foundation/styles/getMaxFeedWidth';
import { B1, B2, H1 } from '@/kit/typography/texts';

const { picture } = StyleSheet.create({
  // Large text needs more than the shape of a picture.
  picture: { minHeight: getMaxFeedWidth() / 1.3, justifyContent: 'flex-end', padding: 20 },
});

/** White can be read on each of them. */
const SKIES = {
  zuro: ['#1b4d7a', '#6a3d8f', '#111318'],
  pro: ['#8a3b12', '#7a1f4f', '#111318'],
} as const;

/** What a plan is good for. */
export function UpgradeHeader({ pro }: { pro?: boolean }) {
  const { i18n } = serviceLocator;
  const plan = pro ? 'pro' : 'zuro';
  return (
    <LinearGradient colors={SKIES[plan]} style={picture}>
      <B2 color="white" font="bold">
        {i18n.t(`monetize.${plan}`).toUpperCase()}
      </B2>
      <H1 accessibilityRole="header" color="white" vertical="S">
        {i18n.t(`monetize.${plan}Title`)}
      </H1>
      <B1 color="white">{i18n.t(`monetize.${plan}Description`)}</B1>
    </LinearGradient>
  );
}
