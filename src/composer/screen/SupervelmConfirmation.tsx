/*
 * Shows a full-screen confirmation whose outcome travels through two callbacks in the route's
 * params. The button calls `onConfirm`, and the unmounting of the screen calls `onDismiss`. The
 * button doesn't close the screen itself, so whoever opened it has to do that in `onConfirm`.
 */
import { useEffect } from 'react';
import { Keyboard, useWindowDimensions } from 'react-native';

import { APP_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Button } from '@/kit/buttons/Button';
import { Column } from '@/kit/layout/Column';
import { MenuItemOption } from '@/kit/menus/MenuItemOption';
import { ModalFullScreen } from '@/kit/screens/ModalFullScreen';
import { B1, H3 } from '@/kit/typography/texts';
import { Image } from '@/platform/Image';

/**
 * Padding of the checkbox row; the picture's width leaves it free on both sides.
 */
const MARGIN = 32;

const EXAMPLE = {
  uri: `${APP_URI}static/en/assets/twitter-supervelm-placeholder.png`,
  blurhash: 'L+Mt8[Ng%LjFD+bIoyae_JsjRkf+',
};

/** The last question before an answer goes out. */
export default function SupervelmConfirmation({
  route: { params },
}: RouteScreenProps<'SupervelmConfirmation'>) {
  const { requiresTwitter, onConfirm, onDismiss } = params;
  // Follows a turned or resized window. At a width of 364 the picture gets 364 - 2 * 32 = 300, and
  // a height of about 231.
  const { width } = useWindowDimensions();
  useEffect(() => {
    Keyboard.dismiss();
    // The clean-up runs after a confirmation too, so the caller must ignore a dismissal that
    // follows its own `onConfirm`. A changed `onDismiss` would run the old one while the screen is
    // still open.
    return onDismiss;
  }, [onDismiss]);

  const { i18n } = serviceLocator;
  return (
    <ModalFullScreen
      back
      extra={
        <Button mode="flat" onPress={onConfirm} type="action">
          {i18n.t('confirm')}
        </Button>
      }
      scroll
      title={i18n.t('supervelm.supervelm')}
    >
      <Column space="L2">
        <H3 bottom="L">{i18n.t('supervelm.confirm.title')}</H3>
        <B1>{i18n.t('supervelm.confirm.description')}</B1>
      </Column>
      {requiresTwitter && (
        <>
          <MenuItemOption
            borderless
            containerItemStyle={{ paddingHorizontal: MARGIN }}
            disabled
            mode="checkbox"
            selected
            subtitle={i18n.t('supervelm.confirm.twitter.description')}
            title={i18n.t('supervelm.confirm.twitter.title')}
          />
          <Column horizontal="L2" top="L">
            <B1 bottom="L" font="bold">
              {i18n.t('supervelm.confirm.twitter.example')}
            </B1>
            <Image
              contentFit="cover"
              placeholder={{ blurhash: EXAMPLE.blurhash }}
              source={{ uri: EXAMPLE.uri }}
              style={{ width: width - 2 * MARGIN, aspectRatio: 1.3, borderRadius: 8 }}
            />
          </Column>
        </>
      )}
    </ModalFullScreen>
  );
}
