import { useApiFetch } from '@/network/rest/useApiFetch';

interface SavedCard {
  id: string;
  name?: string;
  card_brand: string;
  card_last4: string;
  card_expires: string;
}

/** For observers: the cards with which a member can pay; nothing until they are known. */
export const useSavedCards = (skip: boolean) =>
  useApiFetch<SavedCard[], { paymentmethods?: SavedCard[] }>(
    'api/v2/payments/stripe/paymentmethods',
    { skip, updateState: ({ paymentmethods = [] }) => paymentmethods },
  ).result;

export const describeCard = ({ name, card_brand, card_last4, card_expires }: SavedCard): string =>
  name || `${card_brand.toUpperCase()} ending in ${card_last4} - Exp: ${card_expires}`;
