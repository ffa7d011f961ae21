/*
 * Draws the call to action under a boosted post, as a link button if the post has a URL and
 * otherwise as a subscribe button for its owner. Both go through one click function, which reports
 * to analytics once and remembers the tap. That memory also decides whether the subscribe button
 * stays on screen once the owner is subscribed.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { Subscribe } from '@/kit/channels/Subscribe';
import { Spacer } from '@/kit/layout/Spacer';
import { useRecycledState } from '@/kit/lists/useRecycledState';
import { boostTexts } from '@/locales/modules/boostTexts';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { useAnalytics } from '../contexts/AnalyticsContext';

type Goal = keyof typeof boostTexts.goalText;

/** What a boosted post asks the viewer to do: to open a link, or to subscribe to its owner. */
export const BoostCTA = observer(function BoostCTA({ entity }: { entity: ActivityModel }) {
  const { guid, goal_button_text: goal, goal_button_url: url } = entity;
  const owner = entity.getOwner();
  const [isClicked, setClicked] = useRecycledState(false, guid);
  const { trackClick } = useAnalytics();
  // An owner who was subscribed beforehand leaves nothing to ask. After a tap here the button
  // stays, so that the viewer sees the subscribed state and not a gap.
  if (!goal || (!url && owner?.subscribed && !isClicked)) return null;

  const click = () => {
    // Guards the count alone: a link still opens on the second tap, because opening happens
    // outside this function.
    if (isClicked) return;
    trackClick(guid);
    setClicked(true);
  };
  const text = boostTexts.goalText[String(goal) as Goal];

  return (
    <Spacer bottom="M" horizontal="L" top="S">
      {url ? (
        <Button
          mode="outline"
          onPress={() => {
            click();
            serviceLocator.resolve('openURL').open(url);
          }}
          size="tiny"
          stretch
          type="action"
        >
          {text}
        </Button>
      ) : (
        owner && (
          <Subscribe
            buttonProps={{ mode: 'outline', stretch: true }}
            channel={owner}
            // A subscription that the server refused can be tried again.
            disabled={(isClicked && owner.subscribed) || owner.isOwner()}
            onSubscribed={click}
            text={owner.isOwner() || !owner.subscribed ? text : undefined}
          />
        )
      )}
    </Spacer>
  );
});
