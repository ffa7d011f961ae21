import { moduleI18n } from '@/foundation/i18n/moduleI18n';
import { giftCardTexts } from '@/locales/modules/giftCardTexts';

moduleI18n.addTexts('en', 'GiftCardModule', giftCardTexts);

/** The texts of the gift card screens, which are English in every language. */
export const useTranslation = moduleI18n.createUseTranslation('GiftCardModule');
