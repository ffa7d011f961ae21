/*
 * Lists the texts a boost button can carry as radio options; the choice is held by the caller, so
 * a press shows only once chosen changes.
 */
import { MenuItemOption } from '@/kit/menus/MenuItemOption';
import { useTranslation } from '../useTranslation';
import type { BoostButtonText } from './createBoostStore';

interface ButtonTextOptionsProps {
  texts: readonly BoostButtonText[];
  chosen: BoostButtonText;
  onChoose: (text: BoostButtonText) => void;
}

/** What the button of a boosted post says. */
export function ButtonTextOptions({ texts, chosen, onChoose }: ButtonTextOptionsProps) {
  const t = useTranslation();
  // The enum's number serves as list key and in the translation key: LEARN_MORE is looked up as
  // goalText.4.
  return texts.map((text) => (
    <MenuItemOption
      key={text}
      borderless
      mode="radio"
      onPress={() => onChoose(text)}
      selected={text === chosen}
      title={t(`goalText.${text}`)}
    />
  ));
}
