/*
 * Confirms a claimed gift with its amount and offers two ways on: a link to the wallet and a
 * button that opens the composer in boost mode.
 */
import { useNavigation } from '@react-navigation/native';

import { GOOGLE_PLAY_STORE } from '@/foundation/config/constants';
import { toRichText } from '@/foundation/i18n/toRichText';
import type { AppNavigation } from '@/frame/navigation/routes';
import { Button } from '@/kit/buttons/Button';
import { Column } from '@/kit/layout/Column';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { Link } from '@/kit/text/Link';
import { B1, B2 } from '@/kit/typography/texts';
import { useTranslation } from './useTranslation';

/** What the member can do with a gift that is theirs now. */
export function ClaimedPanel({ amount }: { amount: number }) {
  const t = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  // With `initial: false` the first screen of the More stack is placed beneath the wallet, so
  // going back leads there. Without it the wallet would itself be the root of that stack.
  const openWallet = () => navigation.navigate('More', { screen: 'Wallet', initial: false });
  // Where `GOOGLE_PLAY_STORE` is set, the whole secondary text goes, and the wallet link with it;
  // the boost button stays.
  return (
    <>
      <ScreenHeader back backIcon="close" title={t('claimed.title')} />
      <Column horizontal="L">
        <B1 bottom="L" font="bold">
          {t('claimed.subtitle')}
        </B1>
        <B1 bottom="L" font="medium">
          {t('claimed.detail')}{' '}
          <B1 color="link" font="medium">
            ${amount}
          </B1>
        </B1>
        {!GOOGLE_PLAY_STORE && (
          <B2 color="secondary">
            {toRichText(t('claimed.description'), {
              0: <Link decoration={false} onPress={openWallet} />,
            })}
            {`\n\n${t('claimed.description2')}`}
          </B2>
        )}
        <Button
          mode="outline"
          onPress={() => navigation.navigate('Compose', { createMode: 'boost' })}
          top="XL"
          type="action"
        >
          {t('claimed.button')}
        </Button>
      </Column>
    </>
  );
}
