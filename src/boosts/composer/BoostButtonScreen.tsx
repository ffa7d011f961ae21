/*
 * Offers the button texts for a boost that is to win subscribers, keeps the choice in the shared
 * store and goes on to the audience.
 */
import { observer } from 'mobx-react-lite';

import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { useTranslation } from '../useTranslation';
import { BoostStep } from './BoostStep';
import { ButtonTextOptions } from './ButtonTextOptions';
import { BoostButtonText, useBoostStore } from './createBoostStore';

const BUTTONS = [
  BoostButtonText.SUBSCRIBE_TO_MY_CHANNEL,
  BoostButtonText.GET_CONNECTED,
  BoostButtonText.STAY_IN_THE_LOOP,
];

export default observer(function BoostButtonScreen({
  navigation,
}: RouteScreenProps<'BoostButton'>) {
  const t = useTranslation();
  // Read during the render, so that the observer notices a new choice. The setter is passed on
  // without its store and therefore has to be bound.
  const { button, setButton } = useBoostStore();
  return (
    <BoostStep
      heading={t('Add a button to your post')}
      onNext={useSingleTap(() => navigation.push('BoostAudienceSelector'))}
      subtitle={t('What do you want your button to say?')}
    >
      <ButtonTextOptions chosen={button} onChoose={setButton} texts={BUTTONS} />
    </BoostStep>
  );
});
