/*
 * Collects the address that a boost leads to and the text of its button, both kept in the shared
 * store, before the audience is chosen.
 */
import { observer } from 'mobx-react-lite';

import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { useTranslation } from '../useTranslation';
import { BoostStep } from './BoostStep';
import { ButtonTextOptions } from './ButtonTextOptions';
import { BoostButtonText, useBoostStore } from './createBoostStore';
import { isURL } from './isURL';

/**
 * The texts on offer here differ from those of the subscriber step, and the choice is kept apart
 * too, under link instead of button.
 */
const LINKS = [
  BoostButtonText.LEARN_MORE,
  BoostButtonText.GET_STARTED,
  BoostButtonText.SIGN_UP,
  BoostButtonText.TRY_FOR_FREE,
  BoostButtonText.SHOP_NOW,
  BoostButtonText.BUY_NOW,
];

export default observer(function BoostLinkScreen({ navigation }: RouteScreenProps<'BoostLink'>) {
  const t = useTranslation();
  // Every keystroke is stored, so linkUrl can hold a half-typed address.
  const { link, linkUrl, setLink, setLinkUrl } = useBoostStore();
  // The next button stays disabled until isURL accepts the text, which is tested afresh on each
  // render.
  return (
    <BoostStep
      heading={t('Add a link and button')}
      isNextDisabled={!isURL(linkUrl)}
      onNext={useSingleTap(() => navigation.push('BoostAudienceSelector'))}
      subtitle={t('Input your link and choose your button text.')}
    >
      <InputContainer
        autoCapitalize="none"
        autoCorrect={false}
        containerStyle={{ marginHorizontal: 25 }}
        keyboardType="url"
        onChangeText={setLinkUrl}
        placeholder={t('URL')}
        placeholderText={t('Add website link')}
        value={linkUrl}
      />
      <ButtonTextOptions chosen={link} onChoose={setLink} texts={LINKS} />
    </BoostStep>
  );
});
