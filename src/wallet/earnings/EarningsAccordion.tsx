/*
 * Turns a list of earnings into accordion sections: the heading has the source's name and total,
 * the body a row for each item behind it. One currency switch decides for both whether token or
 * dollar amounts are read. No state is kept here.
 */
import { observer } from 'mobx-react-lite';

import { formatAmount } from '@/kit/controls/formatAmount';
import { Column } from '@/kit/layout/Column';
import { token } from '@/models/services/token';
import type { Earning } from '../createWalletStore';
import { AccordionContent, FigureRow } from '../shared/AccordionContent';
import { SingleOpenAccordion } from '../shared/SingleOpenAccordion';
import { VelmsTokens } from '../VelmsTokens';
import { EarningTitle } from './EarningTitle';
import { getFriendlyLabel } from './getFriendlyLabel';

export type EarningsCurrency = 'tokens' | 'usd';

interface EarningsAccordionProps {
  earnings: Earning[];
  currencyType: EarningsCurrency;
}

/** What each source brought in; opened, of what that was made up. */
export const EarningsAccordion = observer(function EarningsAccordion({
  earnings,
  currencyType,
}: EarningsAccordionProps) {
  const isTokens = currencyType === 'tokens';
  // An entry with an empty id has no name to show and is dropped. Missing amounts count as 0. A
  // total in dollars cannot fall below 0, so -1 shows as $0, while the dollar amounts of the items
  // are not held to that limit.
  const sections = earnings
    .filter(({ id }) => id)
    .map(({ id, amount_tokens, amount_usd, items }) => ({
      id,
      title: getFriendlyLabel(id),
      titleView: <EarningTitle id={id} />,
      subtitle: (
        <VelmsTokens
          currencyType={currencyType}
          value={isTokens ? token(amount_tokens ?? 0) : Math.max(0, amount_usd ?? 0)}
        />
      ),
      children: (
        <AccordionContent>
          {items?.map((item) => (
            <FigureRow key={item.id} title={getFriendlyLabel(item.id)}>
              {isTokens
                ? `${formatAmount(token(item.amount_tokens ?? 0))} tokens`
                : `$${formatAmount(item.amount_usd ?? 0)}`}
            </FigureRow>
          ))}
        </AccordionContent>
      ),
    }));
  return (
    <Column vertical="S">
      <SingleOpenAccordion sections={sections} />
    </Column>
  );
});
