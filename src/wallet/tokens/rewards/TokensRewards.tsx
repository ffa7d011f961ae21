/*
 * Shows the rewards of the day chosen in the date picker, which stays in place whatever the state
 * below it. Everything comes from the store: a new date goes to `onConfirm`, and a refresh or a
 * retry calls its loading methods, whose changes render this observer again.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { DatePickerInput } from '@/kit/inputs/DatePickerInput';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { H4 } from '@/kit/typography/texts';
import type { TokensTabStore } from '../../createTokensTabStore';
import { Payout } from './Payout';
import { RewardsAccordion } from './RewardsAccordion';

/** What the member got on a day for taking part in the network. */
export const TokensRewards = observer(function TokensRewards({ store }: { store: TokensTabStore }) {
  const { i18n } = serviceLocator;
  const { rewardsSelectedDate, rewards, rewardsFailed, loading } = store;
  const load = () => void store.loadRewards(rewardsSelectedDate);
  const loadAll = () => {
    load();
    // They will have failed as well.
    void store.loadLiquidityPositions();
  };
  // The order of the cases matters. Loading hides older rewards, a total is shown even if a
  // failure is noted, and only an answer with neither total nor failure counts as an empty day.
  return (
    <>
      <DatePickerInput date={rewardsSelectedDate} onConfirm={store.onConfirm} />
      {loading ? (
        <CenteredLoading />
      ) : rewards.total ? (
        <>
          <Payout isToday={store.isToday} onRefresh={load} total={rewards.total.daily} />
          <RewardsAccordion store={store} />
        </>
      ) : rewardsFailed ? (
        <ErrorLoading message={i18n.t('cantLoad')} tryAgain={loadAll} />
      ) : (
        <H4 align="center" font="regular" vertical="XXL">
          {i18n.t('discovery.nothingToShow')}
        </H4>
      )}
    </>
  );
});
