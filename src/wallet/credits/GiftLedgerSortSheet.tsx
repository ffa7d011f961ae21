import { RadioFilter } from '../shared/RadioFilter';
import { useTranslation } from './useTranslation';

/** The names are older than what they stand for: "Ascending" begins with the newest. */
export type GiftLedgerOrder = 'Ascending' | 'Descending';

interface GiftLedgerSortSheetProps {
  order: GiftLedgerOrder;
  setOrder: (order: GiftLedgerOrder) => void;
}

export function GiftLedgerSortSheet({ order, setOrder }: GiftLedgerSortSheetProps) {
  const t = useTranslation();
  return (
    <RadioFilter
      heading={t('Date')}
      label={t('Sort')}
      onChange={setOrder}
      options={{ Ascending: t('Ascending'), Descending: t('Descending') }}
      selected={order}
    />
  );
}
