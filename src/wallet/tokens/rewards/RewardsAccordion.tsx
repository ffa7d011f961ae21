/*
 * Builds the accordion that explains a day's rewards, with one section for each category the store
 * holds. Each section joins two views of the same category: a summary of its own kind, and
 * `Figures`, which sets the member's score against that of the network. Both components get plain
 * values, while the store is read here, inside the observer, so a new answer renders the sections
 * again.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { formatAmount } from '@/kit/controls/formatAmount';
import { Column } from '@/kit/layout/Column';
import type { TokensTabStore } from '../../createTokensTabStore';
import type { RewardCategory } from '../../createWalletStore';
import { AccordionContent, FigureRow } from '../../shared/AccordionContent';
import { type AccordionSection, SingleOpenAccordion } from '../../shared/SingleOpenAccordion';
import { VelmsTokens } from '../../VelmsTokens';
import { EngagementSummary } from './EngagementSummary';
import { HoldingSummary } from './HoldingSummary';
import { LiquiditySummary } from './LiquiditySummary';

/**
 * The order here is the order on the screen. Each name is also the key into `rewards` and a part
 * of the translation keys, so a new one needs a summary and texts as well.
 */
const CATEGORIES = ['engagement', 'holding', 'liquidity'] as const;

/** What the rewards of a day were for. */
export const RewardsAccordion = observer(function RewardsAccordion({
  store,
}: {
  store: TokensTabStore;
}) {
  const { i18n } = serviceLocator;
  const { rewards, contributionScores, liquidityPositions } = store;

  // Returns a list of one section or none, so that `flatMap` drops a missing category without
  // leaving a gap.
  const getSection = (type: (typeof CATEGORIES)[number]): AccordionSection[] => {
    const category = rewards[type];
    // The others are worth showing without it.
    if (!category) return [];
    // Three elements are created on each call, but only the one picked by `type` is placed in the
    // tree, so the other two never render.
    const summaries = {
      engagement: <EngagementSummary category={category} scores={contributionScores} />,
      holding: <HoldingSummary category={category} />,
      liquidity: <LiquiditySummary category={category} positions={liquidityPositions} />,
    };
    return [
      {
        id: type,
        title: i18n.t(`wallet.${type}`),
        subtitle: type !== 'holding' && <VelmsTokens value={category.token_amount} />,
        tooltip: i18n.t(`wallet.tokens.tooltips.${type}`),
        footer: type === 'holding' ? i18n.t('wallet.tokens.footers.holding') : undefined,
        children: (
          <AccordionContent summary={summaries[type]}>
            <Figures category={category} type={type} />
          </AccordionContent>
        ),
      },
    ];
  };
  return (
    <Column vertical="S">
      <SingleOpenAccordion sections={CATEGORIES.flatMap(getSection)} />
    </Column>
  );
});

interface FiguresProps {
  category: RewardCategory;
  type: (typeof CATEGORIES)[number];
}

/** How the member's part of a reward came about. */
function Figures({ category, type }: FiguresProps) {
  const { i18n } = serviceLocator;
  // The network's summary may be missing, and its score and tokens then count as 0.
  const { score, share_pct, token_amount, global_summary: network } = category;
  // The share arrives as a fraction: 0.5 becomes "50%". It is used twice below, alone and in the
  // reward, as in "12.5 (50% of 25)".
  const share = `${formatAmount(share_pct * 100)}%`;
  return (
    <>
      <FigureRow
        title={i18n.t('wallet.yourScore')}
        tooltip={i18n.t(`wallet.tokens.tooltips.${type}Score`)}
      >
        {`${formatAmount(score, false)} points`}
      </FigureRow>
      <FigureRow
        title={i18n.t('wallet.networkScore')}
        tooltip={i18n.t(`wallet.tokens.tooltips.${type}Total`)}
      >
        {`${formatAmount(network?.score ?? 0, false)} points`}
      </FigureRow>
      <FigureRow
        title={i18n.t('wallet.yourShare')}
        tooltip={i18n.t(`wallet.tokens.tooltips.${type}Percentage`)}
      >
        {share}
      </FigureRow>
      <FigureRow
        title={i18n.t('wallet.rewards', { count: 1 })}
        tooltip={i18n.t(`wallet.tokens.tooltips.${type}Reward`)}
      >
        {`${formatAmount(token_amount)} (${share} of ${formatAmount(network?.token_amount ?? 0)})`}
      </FigureRow>
    </>
  );
}
