/*
 * Shows the logo, the version of the app and three facts about the device, all read from platform
 * modules while rendering. Nothing is fetched or stored. Version 5.1 with build 42 would read
 * "v5.1 (42)".
 */
import { Item } from '@/kit/layout/Item';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { useIsDarkTheme } from '@/kit/layout/useIsDarkTheme';
import { Screen } from '@/kit/screens/Screen';
import { LogoAssets } from '@/kit/topbar/LogoAssets';
import { B1, H3 } from '@/kit/typography/texts';
import { appVersion, buildNumber } from '@/platform/application';
import { device } from '@/platform/device';
import { Image } from '@/platform/Image';

const styles = themedStyleSheet({
  logo: ['alignSelfCenter', { width: 230, height: 85, marginTop: 80 }],
});

/** Which app this is, and what it runs on: what support asks for. */
export default function AppInfoScreen() {
  // The logo is a picture that takes no colour from the stylesheet, so there are two of them and
  // the theme decides which one is the source.
  const isDark = useIsDarkTheme();
  return (
    <Screen scroll>
      <Image
        contentFit="cover"
        source={LogoAssets[isDark ? 'LOGO_HORIZONTAL_DARK' : 'LOGO_HORIZONTAL']}
        style={styles.logo}
      />
      <B1 align="center" bottom="XXL" color="secondary" top="M">
        {`v${appVersion} (${buildNumber})`}
      </B1>
      <Fact label="Brand" value={device.brand} />
      <Fact label="Type" value={device.name} />
      <Fact label="Android" value={device.systemVersion} />
    </Screen>
  );
}

/**
 * Puts a label and its value into one Item, so that the three rows look the same.
 */
const Fact = ({ label, value }: { label: string; value: string }) => (
  <Item>
    <H3>{label}</H3>
    <B1>{value}</B1>
  </Item>
);
