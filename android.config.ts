import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAndroidStyles,
  withMainActivity,
} from 'expo/config-plugins';

import { buildRecord } from './build.config';

/** Makes the changes to the Android project for which Expo has no setting. */
export const adaptAndroid = (config: ExpoConfig): ExpoConfig =>
  adaptManifest(setAccent(takeIntents(config)));

/**
 * Android ends apps that are not in use, and starts them again with the link or notification that had started them
 * the first time. That one is done with; what the member has tapped now comes after it, and only so counts.
 */
const takeIntents = (config: ExpoConfig) =>
  withMainActivity(config, ({ modResults, ...others }) => {
    const add = (src: string, tag: string, anchor: RegExp, offset: number, newSrc: string) =>
      CodeGenerator.mergeContents({ src, tag, anchor, offset, newSrc, comment: '//' }).contents;
    const atStart = add(
      modResults.contents,
      'forget-first-intent',
      /super\.onCreate\(null\)/,
      0,
      '    if (savedInstanceState != null) intent = android.content.Intent()',
    );
    const contents = add(
      atStart,
      'take-new-intent',
      /class MainActivity/,
      1,
      `  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
    );
    return { ...others, modResults: { ...modResults, contents } };
  });

/** For what Android draws itself: the caret, the buttons of a message, a spinner. They would be green. */
const setAccent = (config: ExpoConfig) =>
  withAndroidStyles(config, ({ modResults, ...others }) => ({
    ...others,
    modResults: AndroidConfig.Styles.assignStylesValue(modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'colorAccent',
      value: buildRecord.ACCENT_COLOR_LIGHT,
    }),
  }));

const adaptManifest = (config: ExpoConfig) =>
  withAndroidManifest(config, ({ modResults, ...others }) => {
    // For any other change Android builds the screens anew. Nobody shall lose their place over larger text
    // or a keyboard.
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(modResults);
    const known = activity['android:configChanges']?.split('|') ?? [];
    const changes = new Set([...known, 'fontScale', 'navigation']);
    activity['android:configChanges'] = [...changes].join('|');
    // Stores would keep an app that may use the camera from tablets whose camera does not focus.
    modResults.manifest['uses-feature'] = [
      { $: { 'android:name': 'android.hardware.camera.autofocus', 'android:required': 'false' } },
    ];
    // Two libraries bring a provider with the same address, and Android keeps one. Web pages take photos with
    // the other.
    const unused = { 'android:name': 'com.reactnativestripesdk.StripeFileProvider' };
    Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(modResults), {
      provider: [{ $: { ...unused, 'tools:node': 'remove' } }],
    });
    return { ...others, modResults };
  });
