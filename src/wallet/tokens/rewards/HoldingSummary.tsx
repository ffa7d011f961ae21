import { formatAmount } from '@/kit/controls/formatAmount';
import type { RewardCategory } from '../../createWalletStore';
import { FigureRow, Info, Title } from '../../shared/AccordionContent';
import { TimeMultiplier } from './TimeMultiplier';

/** The tokens outside the network, and what the time there is worth. */
export const HoldingSummary = ({ category }: { category: RewardCategory }) => (
  <>
    <FigureRow title="OnChain Tokens">
      <Info>
        {`${formatAmount(category.score, false)} `}
        <Title>tokens</Title>
      </Info>
    </FigureRow>
    <FigureRow title="Time multiplier">
      <TimeMultiplier multiplier={category.multiplier} />
    </FigureRow>
  </>
);
