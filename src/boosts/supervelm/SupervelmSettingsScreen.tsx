/*
 * Lets a creator read and change two minimums, in cash and in tokens. The saved numbers arrive
 * through useApiFetch, are copied as text into typed and are edited there. Each render derives the
 * two errors from that text, and the save button stays disabled while either is set. Saving turns
 * the text back into numbers, posts them and closes the screen, while a failure leaves the form
 * open with what was typed.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { Column } from '@/kit/layout/Column';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { FormScrollView } from '@/kit/screens/FormScrollView';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { B1 } from '@/kit/typography/texts';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import { deliver } from '@/network/changes/deliver';
import { useApiFetch } from '@/network/rest/useApiFetch';
import { StripeConnectButton } from '../payouts/StripeConnectButton';
import { findMinimumError } from './findMinimumError';

/**
 * Read, posted to and read back under the same path. In this file the name hides the global URL
 * class.
 */
const URL = 'api/v3/supervelm/settings';

interface Minimums {
  min_cash: number;
  min_offchain_tokens: number;
}

/**
 * Used as a whole when the config has no min_thresholds, not to fill in single fields.
 */
const LOWEST: Minimums = { min_cash: 10, min_offchain_tokens: 1 };

/** The smallest offers that a creator takes for a reply. */
export default observer(function SupervelmSettingsScreen() {
  const { api, config, i18n, log } = serviceLocator;
  const store = useApiFetch<Minimums>(URL);
  const { result: saved } = store;
  const [typed, setTyped] = useState<{ cash: string; tokens: string }>();
  // The fields hold text, so that a half-typed number such as "12." can stand. Until the first
  // answer typed is undefined, which keeps the button disabled and the fields away; a later result
  // overwrites what was typed.
  useEffect(() => {
    if (saved) {
      setTyped({ cash: String(saved.min_cash), tokens: String(saved.min_offchain_tokens) });
    }
  }, [saved]);

  const lowest = config.getSettings()?.supervelm?.min_thresholds ?? LOWEST;
  // What the server holds stays right until it is changed.
  const check = (text: string, before: number | undefined, least: number) =>
    text === String(before) ? undefined : findMinimumError(text, least);
  // With 5 saved and a least of 10, "5" passes as unchanged, while "6" is held against the 10 and
  // gets the error of the minimum.
  const cashError = typed && check(typed.cash, saved?.min_cash, lowest.min_cash);
  const tokenError =
    typed && check(typed.tokens, saved?.min_offchain_tokens, lowest.min_offchain_tokens);

  const close = useCloseOnce();
  const save = useSingleTap(async () => {
    if (!typed) return;
    // parseFloat drops what follows the first character it cannot read, so this relies on the
    // checks that disable the button for such texts.
    const next = {
      min_cash: parseFloat(typed.cash),
      min_offchain_tokens: parseFloat(typed.tokens),
    };
    try {
      await deliver<unknown>(
        () => api.post(URL, next),
        async () => {
          // Reads the settings back to learn whether the post has taken effect. Numbers are
          // compared, so a typed "12.50" matches a saved 12.5. A mismatch gives undefined, not
          // false.
          const now = await api.get<Minimums>(URL);
          const isDone =
            now.min_cash === next.min_cash && now.min_offchain_tokens === next.min_offchain_tokens;
          return isDone || undefined;
        },
      );
      showNotification(i18n.t('settings.saved'));
      close();
    } catch (failure) {
      // A failure that isHandled claims gets neither a log entry nor a toast here.
      if (isHandled(failure)) return;
      log.exception('[SupervelmSettings]', failure);
      showNotification(getErrorMessage(failure) || i18n.t('error'), 'danger');
    }
  });
  return (
    <Screen safe>
      <ScreenHeader
        back
        extra={
          <Button
            disabled={!typed || Boolean(cashError || tokenError)}
            mode="flat"
            onPress={save}
            size="small"
            spinner
            testID="save"
            type="action"
          >
            {i18n.t('save')}
          </Button>
        }
        title="Supervelm"
      />
      <FormScrollView>
        <Column space="L">
          <B1 color="tertiary" font="medium">
            {i18n.t('supervelm.getPaid')}
          </B1>
          <B1 top="M">{i18n.t('supervelm.setMinimum')}</B1>
          <B1 color="secondary" top="S">
            {i18n.t('supervelm.fansCant')}
          </B1>
        </Column>
        {typed ? (
          <>
            <InputContainer
              autofocus
              error={tokenError}
              keyboardType="numeric"
              noBottomBorder
              onChangeText={(tokens) => setTyped({ ...typed, tokens })}
              placeholder={i18n.t('tokens')}
              selectTextOnFocus
              testID="tokensInput"
              value={typed.tokens}
            />
            <InputContainer
              error={cashError}
              keyboardType="numeric"
              onChangeText={(cash) => setTyped({ ...typed, cash })}
              placeholder={i18n.t('usd')}
              selectTextOnFocus
              testID="cashInput"
              value={typed.cash}
            />
          </>
        ) : store.error && !store.loading ? (
          <ErrorLoading
            message={i18n.t('errorMessage')}
            tryAgain={() => void store.fetch().catch(() => {})}
          />
        ) : (
          <CenteredLoading />
        )}
        <StripeConnectButton bottom="L" top="M" />
      </FormScrollView>
    </Screen>
  );
});
