/*
 * Offers phone validation and, where subscriptions are enabled, two upgrades. Each way opens
 * another screen and hands it a callback that reloads the in-feed notices once the step is done. A
 * confirmed phone number also closes this screen, while a finished upgrade leaves it open.
 */
import { PRO_ZURO_SUBSCRIPTION_ENABLED } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { LabeledComponent } from '@/kit/controls/LabeledComponent';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MenuItem } from '@/kit/menus/MenuItem';
import { ModalContainer } from '@/kit/sheets/ModalContainer';

const styles = themedStyleSheet({
  frame: ['alignSelfCenterMaxWidth'],
  others: ['marginTop5x'],
  othersLabel: ['marginLeft5x'],
});

/** The ways in which a member can show that they are one person with one account. */
export default function VerifyUniquenessScreen({
  navigation,
}: RouteScreenProps<'VerifyUniqueness'>) {
  const { i18n } = serviceLocator;
  // Shared by the back button and the phone callback, so both leave by the same path.
  const close = useCloseOnce();
  const reloadNotices = () => void serviceLocator.resolve('inFeedNotices').load();
  // Takes the plan first and returns the press handler: upgrade(true) navigates nowhere during
  // render, and only the press opens the screen with pro set to true.
  const upgrade = (pro: boolean) => () =>
    navigation.navigate('UpgradeScreen', { onComplete: reloadNotices, pro });
  const validatePhone = () =>
    navigation.navigate('PhoneValidation', {
      // The phone screen calls this after closing itself, so close() here is left to deal with
      // this screen.
      onConfirm: () => {
        reloadNotices();
        close();
      },
    });

  return (
    <ModalContainer
      contentContainer={styles.frame}
      onPressBack={close}
      title={i18n.t('onboarding.verifyUniqueness')}
    >
      <MenuItem onPress={validatePhone} title={i18n.t('onboarding.phoneNumber')} />
      {PRO_ZURO_SUBSCRIPTION_ENABLED && (
        <LabeledComponent
          label="OTHER"
          wrapperStyle={styles.others}
          labelStyle={styles.othersLabel}
        >
          <MenuItem onPress={upgrade(false)} title={i18n.t('monetize.zuroHeader')} />
          <MenuItem noBorderTop onPress={upgrade(true)} title={i18n.t('monetize.proHeader')} />
        </LabeledComponent>
      )}
    </ModalContainer>
  );
}
