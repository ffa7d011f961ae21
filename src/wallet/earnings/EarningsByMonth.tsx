/*
 * Puts a month picker above the earnings of the chosen month and shows a spinner, the list or an
 * error with a retry, as the tab store says. A chosen month goes to the store, and the new state
 * comes back through the observer. Loading is checked first, so figures still in the store are not
 * shown meanwhile.
 */
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import type { TokensTabStore } from '../createTokensTabStore';
import { EarningsAccordion, type EarningsCurrency } from './EarningsAccordion';
import { MonthPicker } from './MonthPicker';
import { toMonth } from './months';

/** How far back a month can be chosen. */
const MONTHS = 6;

interface EarningsByMonthProps {
  store: TokensTabStore;
  currencyType: EarningsCurrency;
}

/** What a month has brought in. */
export const EarningsByMonth = observer(function EarningsByMonth({
  store,
  currencyType,
}: EarningsByMonthProps) {
  const { earnings, earningsSelectedDate, loading } = store;
  // Both limits are mid-month dates, as the picker expects. With March 2024 as the maximum, the
  // earliest choice is September 2023.
  const thisMonth = toMonth(new Date());
  return (
    <>
      <MonthPicker
        date={earningsSelectedDate}
        maximumDate={thisMonth}
        minimumDate={dayjs.utc(thisMonth).subtract(MONTHS, 'month').toDate()}
        onConfirm={store.monthPickerOnConfirm}
      />
      {loading ? (
        <CenteredLoading />
      ) : earnings ? (
        <EarningsAccordion currencyType={currencyType} earnings={earnings} />
      ) : (
        <ErrorLoading
          message={serviceLocator.i18n.t('cantLoad')}
          tryAgain={() => void store.loadEarnings(earningsSelectedDate)}
        />
      )}
    </>
  );
});
