/*
 * Lets the member pick the audience of a boost and then moves on to the budget. The choice is
 * written to the shared boost store as soon as an option is tapped, so the next button only has to
 * navigate. This can be the first step or a later one, depending on whether goals are enabled.
 */
import { observer } from 'mobx-react-lite';

import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { HairlineRow } from '@/kit/layout/HairlineRow';
import { MenuItemOption } from '@/kit/menus/MenuItemOption';
import { B1 } from '@/kit/typography/texts';
import { useTranslation } from '../useTranslation';
import { BoostStep } from './BoostStep';
import { useBoostStore } from './createBoostStore';
import { useBoostConfig } from './useBoostConfig';

/**
 * The const assertion keeps each audience as a literal type, which is what lets it be passed to
 * setAudience and compared with the store.
 */
const AUDIENCES = [
  {
    audience: 'safe',
    title: 'Safe',
    subtitle: 'Content that is suitable if your kids or grandma saw it.',
  },
  {
    audience: 'mature',
    title: 'Controversial',
    subtitle:
      "Content that's political in nature or likely to be upsetting/controversial to a family-friendly audience.",
  },
] as const;

export default observer(function AudienceSelectorScreen({
  navigation,
  route,
}: RouteScreenProps<'BoostAudienceSelector'>) {
  const t = useTranslation();
  const store = useBoostStore();
  const next = useSingleTap(() => navigation.push('BoostComposer'));
  // Draws nothing until there is a config. It stands after the other hooks, so that their order is
  // the same in every render.
  if (!useBoostConfig()) return null;
  return (
    <BoostStep
      heading={t('Customize your audience')}
      onNext={next}
      params={route.params}
      subtitle={t('Choose the best audience for this boost.')}
    >
      <HairlineRow />
      <B1 font="medium" horizontal="L" top="L">
        {t('Audience')}
      </B1>
      {AUDIENCES.map(({ audience, title, subtitle }) => (
        <MenuItemOption
          key={audience}
          borderless
          mode="radio"
          multiLine
          onPress={() => store.setAudience(audience)}
          selected={audience === store.audience}
          subtitle={t(subtitle)}
          title={t(title)}
        />
      ))}
    </BoostStep>
  );
});
