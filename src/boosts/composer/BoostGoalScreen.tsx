/*
 * Asks what a boost is for and picks the next step by the answer. The goal goes into the shared
 * store on tap, and the next button looks up its route from there. Two goals lead straight to the
 * audience, while the others first pass through a step of their own that ends up there too.
 */
import { observer } from 'mobx-react-lite';

import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { MenuItemOption } from '@/kit/menus/MenuItemOption';
import { useTranslation } from '../useTranslation';
import { BoostStep } from './BoostStep';
import { BoostGoal, useBoostStore } from './createBoostStore';
import { useBoostConfig } from './useBoostConfig';

const GOALS = [
  { goal: BoostGoal.VIEWS, subtitle: 'Get more people to see your post.' },
  { goal: BoostGoal.ENGAGEMENT, subtitle: 'Get more Votes, Revelms, Comments, etc.' },
  { goal: BoostGoal.SUBSCRIBERS, subtitle: 'Gain more subscribers and grow your channel.' },
  {
    goal: BoostGoal.CLICKS,
    subtitle: 'Increase website traffic, app installs, or clicks on Velms.',
  },
];

/**
 * A goal added to the enum needs an entry here, as the store's goal is the index. The const
 * assertion keeps the names literal, so that push can check them.
 */
const NEXT = {
  [BoostGoal.VIEWS]: 'BoostAudienceSelector',
  [BoostGoal.ENGAGEMENT]: 'BoostAudienceSelector',
  [BoostGoal.SUBSCRIBERS]: 'BoostButton',
  [BoostGoal.CLICKS]: 'BoostLink',
} as const;

export default observer(function BoostGoalScreen({
  navigation,
  route,
}: RouteScreenProps<'BoostGoal'>) {
  const t = useTranslation();
  const store = useBoostStore();
  const next = useSingleTap(() => navigation.push(NEXT[store.goal]));
  // Waits for the config as the audience step does, since either of them may open the composer.
  if (!useBoostConfig()) return null;
  return (
    <BoostStep
      heading={t('Choose a goal')}
      onNext={next}
      params={route.params}
      subtitle={t('What do you want to focus on?')}
    >
      {GOALS.map(({ goal, subtitle }) => (
        <MenuItemOption
          key={goal}
          borderless
          mode="radio"
          multiLine
          onPress={() => store.setGoal(goal)}
          selected={goal === store.goal}
          subtitle={t(subtitle)}
          title={t(`goal.${goal}`)}
        />
      ))}
    </BoostStep>
  );
});
