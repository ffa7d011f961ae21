/*
 * Edits one tier or creates a new one, depending on whether the route brings a record. Typing
 * changes only a local draft; saving and deleting go through `saveTier`, then update the shared
 * list, and close the screen last. A failure before that keeps the screen and its draft. The list
 * is optional, and without one only the server is changed.
 */
import { runInAction } from 'mobx';
import { useState } from 'react';

import { GOOGLE_PLAY_STORE } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { Button } from '@/kit/buttons/Button';
import { useSaveButton } from '@/kit/buttons/useSaveButton';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Switch } from '@/kit/controls/Switch';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { Row } from '@/kit/layout/Row';
import { FormScrollView } from '@/kit/screens/FormScrollView';
import { Screen } from '@/kit/screens/Screen';
import { confirm } from '@/kit/sheets/Confirm';
import { B1 } from '@/kit/typography/texts';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import { createTier, deleteTier, type TierDraft, updateTier } from './saveTier';

/**
 * A new tier accepts tokens unless the switch is turned off; where the switch is hidden, that
 * stays so.
 */
const EMPTY: TierDraft = { name: '', description: '', usd: '', has_usd: true, has_tokens: true };

/** A membership that the member offers, or wants to. Its price stays what its members agreed to. */
export default function TierScreen({ navigation, route }: RouteScreenProps<'TierScreen'>) {
  const { i18n } = serviceLocator;
  const { tierManagementStore: list } = route.params;
  // The list sends `false` for a new tier, which ends up undefined like a missing one.
  const tier = typeof route.params.tier === 'object' ? route.params.tier : undefined;
  // A copy, because the record is the one that the list shows: typing into it would change the row
  // before the server agrees.
  const [draft, setDraft] = useState<TierDraft>(tier ? { ...tier } : EMPTY);
  const change = (changes: Partial<TierDraft>) => setDraft({ ...draft, ...changes });

  // The member may have left meanwhile, or the question still be on its way out.
  const close = useCloseOnce();
  /** What was typed stays when the server does not take it. */
  const leaveAfter = async (work: () => Promise<void>) => {
    try {
      await work();
      close();
    } catch (failure) {
      // Failures that count as handled get neither a log entry nor a toast here.
      if (isHandled(failure)) return;
      serviceLocator.log.exception('[TierScreen]', failure);
      showNotification(getErrorMessage(failure) || 'Unexpected error', 'info', 3000);
    }
  };
  const save = useSingleTap(() =>
    leaveAfter(async () => {
      if (tier) {
        const { name, description } = await updateTier(tier.urn, draft);
        // Written into the record itself, so the observing row redraws without a reload. Only
        // these two fields are taken over, as the update sends no others.
        runInAction(() => Object.assign(tier, { name, description }));
      } else {
        // Runs before the list grows, because `createTier` recognizes the new tier by its absence
        // from the known ones.
        const created = await createTier(draft, list?.support_tiers ?? []);
        list?.addTier(created);
      }
    }),
  );
  const remove = useSingleTap(async () => {
    const question = { title: i18n.t('confirm'), description: i18n.t('confirmNoUndo') };
    // Stays outside `leaveAfter`, so that a declined question returns without closing the screen.
    if (!tier || !(await confirm(question))) return;
    await leaveAfter(async () => {
      await deleteTier(tier.urn);
      list?.removeTier(tier);
    });
  });
  useSaveButton(navigation, { onPress: save, spinner: true });

  // Price and tokens are locked once the tier exists, in line with `updateTier`, which sends only
  // name and description.
  return (
    <Screen>
      <FormScrollView>
        <InputContainer
          noBottomBorder
          onChangeText={(name) => change({ name })}
          placeholder={i18n.t('name')}
          value={draft.name}
        />
        <InputContainer
          noBottomBorder
          onChangeText={(description) => change({ description })}
          placeholder={i18n.t('description')}
          value={draft.description}
        />
        <InputContainer
          editable={!tier}
          keyboardType="decimal-pad"
          onChangeText={(usd) => change({ usd })}
          placeholder={i18n.t('usd')}
          value={draft.usd}
        />
        {!GOOGLE_PLAY_STORE && (
          <Row align="centerBetween" horizontal="L" vertical="L">
            <B1>{i18n.t('monetize.customMonetize.hasTokens')}</B1>
            <Switch
              accessibilityLabel={i18n.t('monetize.customMonetize.hasTokens')}
              onChange={tier ? undefined : (has_tokens) => change({ has_tokens })}
              value={draft.has_tokens}
            />
          </Row>
        )}
        {tier && (
          <Button horizontal="L" mode="outline" onPress={remove} spinner top="L" type="warning">
            {i18n.t('delete')}
          </Button>
        )}
      </FormScrollView>
    </Screen>
  );
}
