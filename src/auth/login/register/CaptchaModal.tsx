/*
 * Shows a captcha picture and a field for its letters in a sheet that the parent opens through a
 * ref. The captcha store holds the state: show() makes the sheet visible and starts a load, and
 * the panel then has an error, a picture or a loading sign. Sending hands the answer to onResult
 * and leaves the sheet open, so the parent has to hide it.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { DoubleTapShield } from '@/kit/buttons/DoubleTapShield';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Overlay } from '@/kit/sheets/Overlay';
import { B1, H4 } from '@/kit/typography/texts';
import { Image } from '@/platform/Image';
import { createCaptchaStore } from './createCaptchaStore';

/**
 * The picture is 250 wide and thus 250 / 2.5 = 100 high. It may shrink on a narrow window, which
 * leaves room for the reload button beside it.
 */
const styles = themedStyleSheet({
  backdrop: [StyleSheet.absoluteFill, { backgroundColor: 'rgba(0, 0, 0, 0.9)' }],
  panel: [
    'bgPrimaryBackground',
    {
      minHeight: 300,
      paddingBottom: 50,
      borderTopLeftRadius: 20,
      borderTopRightRadius: 20,
    },
  ],
  pictureRow: [{ gap: 16, paddingHorizontal: 16 }],
  picture: [{ width: 250, aspectRatio: 2.5, flexShrink: 1, borderRadius: 8 }],
  field: ['bgSecondaryBackground'],
});

/**
 * The part of the captcha store that a parent may use through the ref.
 */
export interface CaptchaControls {
  /**
   * Loads a new picture with each call, also while the sheet is already open.
   */
  show(): void;
  /**
   * Takes the sheet away and no more: a load that is running goes on, and the typed text stays in
   * the store until the next load.
   */
  hide(): void;
}

interface CaptchaModalProps {
  /** Takes the answer as the registration sends it. */
  onResult: (answer: string) => void;
  ref?: Ref<CaptchaControls>;
}

/** Asks a new member for the letters in a picture. */
export const CaptchaModal = observer(function CaptchaModal({ onResult, ref }: CaptchaModalProps) {
  const { i18n, styles: theme } = serviceLocator;
  const { top } = useSafeAreaInsets();
  // The store is made once and keeps the onResult of the first render. A different function passed
  // later is not picked up, so the parent should hand over one that stays the same.
  const [store] = useState(() => createCaptchaStore(onResult));
  // Has to stand above the early return: hooks must run in every render, and the parent needs the
  // ref while the sheet is still hidden, or it could not open it.
  useImperativeHandle(ref, () => store, [store]);
  // The component stays mounted while it draws nothing, so the store outlives a closed sheet.
  if (!store.isShown) return null;

  // The error is tested before the picture, because an older picture can still be in the store
  // after a load has failed. In that state a blank text takes the place of the verify link, so the
  // title row keeps its three parts. load() catches its own failures, which is why its promise can
  // be dropped with `void`.
  return (
    <Overlay accessibilityLabel={i18n.t('verification')} onClose={store.hide}>
      <Pressable
        accessibilityLabel={i18n.t('close')}
        accessibilityRole="button"
        onPress={store.hide}
        style={styles.backdrop}
      />
      <DoubleTapShield />
      <Column containerStyle={[styles.panel, { marginTop: top }]}>
        <Row align="centerBetween" space="L">
          <B1 onPress={store.hide}>{i18n.t('close')}</B1>
          <H4 accessibilityRole="header">{i18n.t('verification')}</H4>
          {store.error ? (
            <B1> </B1>
          ) : (
            <B1 color="link" onPress={store.send}>
              {i18n.t('verify')}
            </B1>
          )}
        </Row>
        {store.error ? (
          <Column align="centerBoth" flex space="L">
            <H4 align="center" font="regular">
              {i18n.t('errorMessage')}
            </H4>
            <B1 align="center" color="link" onPress={() => void store.load()} top="L">
              {i18n.t('tryAgain')}
            </B1>
          </Column>
        ) : store.picture ? (
          <>
            <Row align="centerBoth" bottom="XL" containerStyle={styles.pictureRow} top="M">
              <Image
                accessibilityLabel={i18n.t('captcha')}
                source={store.picture}
                style={styles.picture}
              />
              <Pressable
                accessibilityLabel={i18n.t('tryAgain')}
                accessibilityRole="button"
                hitSlop={8}
                onPress={() => void store.load()}
              >
                <VectorIcon
                  color={theme.getColor('SecondaryText')}
                  name="reload"
                  size={45}
                  type="material-community"
                />
              </Pressable>
            </Row>
            <InputContainer
              autoComplete="off"
              autoCorrect={false}
              autofocus
              containerStyle={styles.field}
              onChangeText={store.setText}
              onSubmitEditing={store.send}
              placeholder={i18n.t('captcha')}
              returnKeyType="send"
              value={store.clientText}
            />
          </>
        ) : (
          <CenteredLoading />
        )}
      </Column>
    </Overlay>
  );
});
