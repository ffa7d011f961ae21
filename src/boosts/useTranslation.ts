import { moduleI18n } from '@/foundation/i18n/moduleI18n';
import { boostTexts } from '@/locales/modules/boostTexts';

moduleI18n.addTexts('en', 'BoostModule', boostTexts);

/** The texts of the boost screens, which are English in every language. */
export const useTranslation = moduleI18n.createUseTranslation('BoostModule');
