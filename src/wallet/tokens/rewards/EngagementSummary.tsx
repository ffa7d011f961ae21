/*
 * Breaks an engagement reward down into one row per contribution score, then the total and the
 * multiplier behind it. The rows come from `scores`, while the total and multiplier come from
 * `category`, so the total is shown as given and not summed up here.
 */
import { capitalize } from '@/kit/controls/capitalize';
import { formatAmount } from '@/kit/controls/formatAmount';
import { Column } from '@/kit/layout/Column';
import type { ContributionScore, RewardCategory } from '../../createWalletStore';
import { FigureRow, Info, Title } from '../../shared/AccordionContent';
import { toPlainText } from '../../shared/toPlainText';
import { ActivityMultiplier } from './ActivityMultiplier';

interface EngagementSummaryProps {
  category: RewardCategory;
  scores: ContributionScore[];
}

/** What others did with the member's posts, and the points for it. */
export function EngagementSummary({ category, scores }: EngagementSummaryProps) {
  const { score, multiplier } = category;
  // The score before the multiplier: 1235 with a multiplier of 2 gives 617.5, shown as "points
  // (617.5 x 2)". A multiplier of 0 makes this no finite number, but then the row below shows the
  // plain word and leaves it out.
  const single = toPlainText(score / multiplier);
  return (
    <>
      {scores.map(({ id, label, amount, score: points }) => (
        <FigureRow key={id} title={capitalize(label)}>
          <Title right="M">{formatAmount(amount, false)}</Title>
          <Info>{`${formatAmount(points, false)} points`}</Info>
        </FigureRow>
      ))}
      <Column top={scores.length ? 'XS' : undefined}>
        <FigureRow title="Total Points">
          <Info>
            {`${formatAmount(score, false)} `}
            <Title>{Number(multiplier) ? `points (${single} x ${multiplier})` : 'points'}</Title>
          </Info>
        </FigureRow>
      </Column>
      <FigureRow title="Activity Multiplier">
        <ActivityMultiplier multiplier={multiplier} />
      </FigureRow>
    </>
  );
}
