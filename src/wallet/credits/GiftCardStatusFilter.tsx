/*
 * Offers the choice between active and expired gift cards; the current status comes in from the
 * parent and a new one goes straight back through its setter, so nothing is stored here.
 */
import { RadioFilter } from '../shared/RadioFilter';
import type { GiftCardStatus } from './useGetGiftCards';
import { useTranslation } from './useTranslation';

interface GiftCardStatusFilterProps {
  status: GiftCardStatus;
  setStatus: (status: GiftCardStatus) => void;
}

export function GiftCardStatusFilter({ status, setStatus }: GiftCardStatusFilterProps) {
  const t = useTranslation();
  return (
    <RadioFilter
      heading={t('Status')}
      label={t('Filter')}
      onChange={setStatus}
      options={{ Active: t('Active'), Expired: t('Expired') }}
      selected={status}
    />
  );
}
