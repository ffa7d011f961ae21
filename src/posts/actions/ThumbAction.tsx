/*
 * Draws one thumb, up or down, and casts or takes back the viewer's vote with it. A press passes
 * the tap guard and the permission check before it reaches `toggleVote` on the post. How the thumb
 * looks is read from the post at each render; no copy of the vote is kept here.
 */
import { capitalize } from 'es-toolkit/string/capitalize';
import { observer } from 'mobx-react-lite';
import type { StyleProp, ViewStyle } from 'react-native';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { IconButtonFrame } from '@/kit/icons/IconButtonFrame';
import { IconNext, type IconNextProps } from '@/kit/icons/IconNext';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { VoteDirection } from '@/models/services/postsApi';

import { useActivityContext } from '../contexts/ActivityContext';
import { useAnalytics } from '../contexts/AnalyticsContext';
import { actionStyles } from './actionStyles';
import { EntityCounter, nameWithCount } from './EntityCounter';

export interface ThumbActionProps {
  entity: ActivityModel;
  direction?: VoteDirection;
  size?: IconNextProps['size'];
  hideCount?: boolean;
  /** Of the whole button. */
  style?: StyleProp<ViewStyle>;
}

/** The viewer's vote for or against something. */
export const ThumbAction = observer(function ThumbAction({
  entity,
  direction = 'up',
  size = 21,
  hideCount,
  style,
}: ThumbActionProps) {
  const { i18n, permissions } = serviceLocator;
  const { quietDownvote } = useActivityContext();
  const { trackClick } = useAnalytics();

  const toggle = async () => {
    // The click is tracked once the vote has resolved, so a vote that throws leaves none.
    await entity.toggleVote(direction);
    trackClick(`vote:${direction}`);
  };
  // On a tenant network the button stays enabled, so the check inside is what stops a vote that is
  // not permitted.
  const vote = useSingleTap(() => {
    // Not waited for: the viewer can change their mind while the vote is still on its way.
    if (permissions.canInteract(true)) void toggle();
  });

  // Comes after the hooks, which have to run at each render. Here the button is left out
  // altogether, unlike the dimmed state below.
  if (permissions.shouldHideInteract()) return null;
  const isUp = direction === 'up';
  const isCast = isUp ? entity.votedUp : entity.votedDown;
  // A network of its own says at the press why it does not let its member vote.
  const isDisabled = !IS_TENANT && !permissions.canInteract();
  // `quietDownvote` holds back the number of the down thumb alone: 5 votes up and 2 down show as a
  // 5 and a bare icon.
  const isCounted = !hideCount && (isUp || !quietDownvote);
  const counter = isCounted && ({ countProperty: `thumbs:${direction}:count`, entity } as const);
  // The 1 picks the singular, as a press casts one vote; the real number is added by
  // `nameWithCount`.
  const name = i18n.t(isUp ? 'interactions.upVotes' : 'interactions.downVotes', { count: 1 });

  return (
    <IconButtonFrame
      accessibilityLabel={nameWithCount(capitalize(name), counter)}
      accessibilityState={{ selected: isCast }}
      aria-pressed={isCast}
      disabled={isDisabled}
      extra={counter && EntityCounter(counter)}
      fill
      onPress={vote}
      scale
      size={size}
      style={[actionStyles.box, style, isDisabled && actionStyles.disabled]}
    >
      <IconNext active={isCast} name={isUp ? 'thumb-up' : 'thumb-down'} size={size} />
    </IconButtonFrame>
  );
});
