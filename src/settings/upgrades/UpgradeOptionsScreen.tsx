/*
 * Shows the upgrade cards below each other, in an order set here and not by the rows they were
 * built from. Loading is checked first, then whether there is anything to show, and only then are
 * the cards drawn.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Column } from '@/kit/layout/Column';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { ServerSection, VelmsProSection, VelmsZuroSection } from './offers';
import { UpgradeHero } from './UpgradeHero';
import { useUpgradeData } from './useUpgradeData';

const CARDS = [
  ['hero', UpgradeHero],
  ['zuro', VelmsZuroSection],
  ['pro', VelmsProSection],
  ['networks', ServerSection],
] as const;

/** What the network offers for money. */
export default function UpgradeOptionsScreen() {
  const { options, isLoading, refetch } = useUpgradeData();
  if (isLoading) return <CenteredLoading />;
  // The error itself is not looked at: a first request that failed and an answer without usable
  // rows both give an empty object.
  if (Object.keys(options).length === 0) {
    return (
      <ErrorLoading message={serviceLocator.i18n.t('cantLoad')} tryAgain={() => void refetch()} />
    );
  }
  return (
    <Screen edges={['bottom']} safe scroll>
      {CARDS.map(([cardId, Card]) => {
        // An offer without rows has no card and is skipped.
        const card = options[cardId];
        return (
          card && (
            <Column key={cardId} horizontal="L" top="L">
              <Card {...card} />
            </Column>
          )
        );
      })}
    </Screen>
  );
}
