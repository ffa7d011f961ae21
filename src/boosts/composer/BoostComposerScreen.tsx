/*
 * Lets the member set the payment type, the daily amount and the duration, and shows the total and
 * the estimated reach that follow from them. The values live in the shared boost store: tabs and
 * sliders write to it, and the observer redraws the figures. The reach comes from a separate hook
 * that is given the same store. Nothing is submitted here; the next button leads to the review.
 */
import { observer } from 'mobx-react-lite';

import { GOOGLE_PLAY_STORE } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Slider } from '@/kit/inputs/Slider';
import { Column } from '@/kit/layout/Column';
import { HairlineRow } from '@/kit/layout/HairlineRow';
import { TopbarTabbar, type TopbarTab } from '@/kit/topbar/TopbarTabbar';
import { B1, B2, H2 } from '@/kit/typography/texts';
import { useTranslation } from '../useTranslation';
import { BoostStep } from './BoostStep';
import { useBoostStore, type BoostPaymentType } from './createBoostStore';
import { formatReach } from './formatReach';
import { useBoostInsights } from './useBoostInsights';
import { useGifts } from './useGifts';

/**
 * A build for the Google Play store offers cash alone; the token tab is left out of the list
 * rather than hidden.
 */
const TABS: TopbarTab<BoostPaymentType>[] = [
  { id: 'cash', title: 'Cash', testID: 'BoostComposerScreen:tab:cash' },
  ...(GOOGLE_PLAY_STORE
    ? []
    : [
        {
          id: 'offchain_tokens' as const,
          title: 'Token',
          testID: 'BoostComposerScreen:tab:token',
        },
      ]),
];

/** What the boost costs, and how long it runs. */
export default observer(function BoostComposerScreen({
  navigation,
}: RouteScreenProps<'BoostComposer'>) {
  const t = useTranslation();
  const store = useBoostStore();
  // So that the next step knows them at once.
  useGifts();
  // Without insights the screen stays usable and shows the reach as unknown.
  const insights = useBoostInsights(store);
  const { paymentType, total, duration, amountRangeValues: range, durationRangeValues } = store;
  const isCash = paymentType === 'cash';
  // Groups digits in the manner of the device: 5000 becomes 5,000 in American English. It serves
  // the floating label of the budget slider.
  const group = (value: number) => value.toLocaleString(serviceLocator.i18n.getDeviceLocale());
  // Labels for the two ends of the budget slider, without grouping: 5000 reads $5000 for cash and
  // 5000 tokens otherwise.
  const getEnd = (value?: number) => (isCash ? `$${value}` : `${value} tokens`);
  // In the cash heading the first dollar sign is plain text and the double braces are the
  // placeholder, since the string is quoted and not a template. With a total of 50 over 5 days it
  // reads $50 over 5 days. The sliders take their limits from the store's ranges by spreading
  // them, and report through onAnswer.
  return (
    <BoostStep onNext={useSingleTap(() => navigation.push('BoostReview'))}>
      <TopbarTabbar current={paymentType} onChange={store.setPaymentType} tabs={TABS} />
      <Column align="centerBoth" space="L">
        <H2 align="center">
          {t(
            isCash
              ? '${{total}} over {{duration}} days'
              : '{{total}} tokens over {{duration}} days',
            { total, duration },
          )}
        </H2>
        <B2 color="secondary">{t('Total Spend')}</B2>
        <H2 align="center" top="L">
          {insights ? formatReach(insights) : t('Unknown')}
        </H2>
        <B2 color="secondary">{t('Estimated reach')}</B2>
      </Column>
      <Column space="L">
        <Slider
          {...range}
          currentValue={store.amount}
          floatingLabel
          formatValue={(value) => (isCash ? `$${group(value)}` : group(value))}
          maximumStepLabel={getEnd(range.maximumRangeValue)}
          minimumStepLabel={getEnd(range.minimumRangeValue)}
          onAnswer={store.setAmount}
          title={t('Daily budget')}
        />
      </Column>
      <HairlineRow />
      <Column space="L">
        <Slider
          {...durationRangeValues}
          currentValue={duration}
          floatingLabel
          maximumStepLabel={t('dayWithCount', { count: durationRangeValues.maximumRangeValue })}
          minimumStepLabel={t('dayWithCount', { count: durationRangeValues.minimumRangeValue })}
          onAnswer={store.setDuration}
          title={t('Duration')}
        />
      </Column>
      <HairlineRow />
      <B1 color="secondary" horizontal="L" vertical="L">
        {t('Estimated reach is approximate and can fluctuate based on network demand.')}
      </B1>
    </BoostStep>
  );
});
