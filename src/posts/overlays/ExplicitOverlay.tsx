/*
 * Lays a cover with a lock, the reasons and a button over explicit content. It holds no state of
 * its own: `mature_visibility` on the entity decides, and both the lock and the button ask the
 * entity to toggle it. As an observer the component renders again when that flag changes, and then
 * draws nothing. The entity may also decline, in which case the cover stays.
 */
import { observer } from 'mobx-react-lite';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { GOOGLE_PLAY_STORE } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { TranslationKey } from '@/foundation/i18n/TranslationKey';
import { shieldApp } from '@/kit/buttons/AppShield';
import { MPressable } from '@/kit/buttons/MPressable';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';

/**
 * With `box-none` the cover itself takes no touches, only the lock and the button in it do.
 */
const styles = themedStyleSheet({
  cover: [
    'bgSecondaryBackground',
    'padding4x',
    { minHeight: 400, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  ],
  heading: ['bold', 'fontXL', 'textCenter', 'marginTop4x'],
  title: ['bold', 'fontXXL', 'marginTop4x'],
  reasons: ['fontXL', 'colorTertiaryText', 'textCenter', 'marginTop2x'],
  button: [
    'bgPrimaryBackground',
    'bcolorPrimaryBorder',
    'border',
    'marginTop6x',
    { borderRadius: 21, paddingHorizontal: 21, paddingVertical: 10, overflow: 'hidden' },
  ],
  buttonText: ['fontL', 'fontMedium', 'textCenter'],
});

export interface ExplicitOverlayProps {
  /** A post, a channel or a group. */
  entity: {
    /**
     * Has to be observable for MobX, or the cover would not go away after a toggle.
     */
    readonly mature_visibility: boolean;
    /** Numbers of the reasons. */
    readonly nsfw?: readonly number[];
    toggleMatureVisibility(): void;
  };
  /** In points. */
  iconSize?: number;
  /** Draws the lock alone. */
  hideText?: boolean;
  /** Stands above the reasons. */
  text?: string;
  /** Of that text and of the button's. */
  fontStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Covers what is explicit until the viewer asks to see it. */
export const ExplicitOverlay = observer(function ExplicitOverlay({
  entity,
  iconSize = 55,
  hideText = false,
  text,
  fontStyle,
  containerStyle,
}: ExplicitOverlayProps) {
  if (entity.mature_visibility) return null;
  const { i18n, styles: theme } = serviceLocator;
  const reveal = () => {
    shieldApp();
    entity.toggleMatureVisibility();
  };
  // Names the lock for screen readers and is the button's text too, so the lock stays labelled
  // when `hideText` removes the button.
  const label = i18n.t(GOOGLE_PLAY_STORE ? 'postCantBeShown' : 'confirm18');

  return (
    <View style={[styles.cover, containerStyle]}>
      <MPressable accessibilityLabel={label} onPress={reveal}>
        <VectorIcon
          color={theme.getColor('SecondaryText')}
          name="lock"
          size={iconSize}
          type="material"
        />
      </MPressable>
      {!hideText && (
        <>
          {!!text && <MText style={[styles.heading, fontStyle]}>{text}</MText>}
          <MText style={styles.title}>NSFW</MText>
          <MText style={styles.reasons}>{describe(entity.nsfw ?? [])}</MText>
          <MPressable onPress={reveal} style={styles.button}>
            <MText style={[styles.buttonText, fontStyle]}>{label}</MText>
          </MPressable>
        </>
      )}
    </View>
  );
});

/** "Nudity, Profanity & Other". */
function describe(reasons: readonly number[]): string {
  // The number 1 becomes the key `nsfw.1`. The cast is needed because a key put together from a
  // number is not known to the type.
  const names = reasons.map((reason) => serviceLocator.i18n.t(`nsfw.${reason}` as TranslationKey));
  // `pop` shortens the list, so what remains tells how to join: three names give 'A, B & C', a
  // single one leaves the list empty and stands alone, and none gives an empty string.
  const last = names.pop() ?? '';
  return names.length ? `${names.join(', ')} & ${last}` : last;
}
