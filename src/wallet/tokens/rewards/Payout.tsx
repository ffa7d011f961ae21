/*
 * Shows the day's total with a refresh button beside it. The title calls the sum an estimate while
 * the day is still running and earnings once it is over.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { IconButton } from '@/kit/icons/IconButton';
import { HairlineRow } from '@/kit/layout/HairlineRow';
import { Row } from '@/kit/layout/Row';
import { B1 } from '@/kit/typography/texts';
import { VelmsTokens } from '../../VelmsTokens';

interface PayoutProps {
  total: number | string;
  /** The day is not over. */
  isToday: boolean;
  /**
   * `TokensRewards` passes a function that loads the rewards of the selected day again, but not
   * the liquidity positions.
   */
  onRefresh: () => void;
}

/** All rewards of a day together. */
export function Payout({ total, isToday, onRefresh }: PayoutProps) {
  const { i18n } = serviceLocator;
  return (
    <HairlineRow align="centerBetween" horizontal="L" spacingType="padding" vertical="M">
      <B1 font="medium">{i18n.t(isToday ? 'wallet.todayEstimate' : 'wallet.usd.earnings')}</B1>
      <Row align="centerEnd">
        <VelmsTokens value={total} />
        <IconButton
          accessibilityLabel="Refresh"
          left="M"
          name="refresh"
          onPress={onRefresh}
          size="small"
        />
      </Row>
    </HairlineRow>
  );
}
