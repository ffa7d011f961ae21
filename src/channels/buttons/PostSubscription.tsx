/*
 * Shows a bell that tells whether the member hears of a channel's new posts, and switches between
 * Always and Never. A press writes the opposite of what was last read and then reads again, so the
 * icon follows the server and not a guess. While no frequency is known, a press just reads.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { SmallCircleButton, type SmallCircleButtonProps } from '@/kit/buttons/SmallCircleButton';
import { useBusyTap } from '@/kit/buttons/useBusyTap';
import { deliver } from '@/network/changes/deliver';
import { PostSubscriptionFrequencyEnum } from '@/network/graphql/enumerations';
import {
  GetPostSubscriptionDocument,
  type GetPostSubscriptionQuery,
  UpdatePostSubscriptionsDocument,
  useGetPostSubscriptionQuery,
} from '@/network/graphql/generated';
import { gqlFetcher } from '@/network/graphql/gqlFetcher';

export interface PostSubscriptionProps extends Pick<
  SmallCircleButtonProps,
  'raised' | 'color' | 'reverseColor' | 'iconStyle'
> {
  /** Of the channel. */
  guid: string;
}

/** Tells the member of each new post of a channel, or no longer. */
export function PostSubscription({ guid, ...buttonProps }: PostSubscriptionProps) {
  const { data, isFetching, refetch } = useGetPostSubscriptionQuery({ entityGuid: guid });
  const frequency = data?.postSubscription.frequency;
  // An unknown frequency counts as notified here too, so the icon and the press both test
  // frequency before they rely on this.
  const isNotified = frequency !== PostSubscriptionFrequencyEnum.Never;

  const { isBusy: isSending, press: toggle } = useBusyTap(async () => {
    try {
      await setFrequency(
        guid,
        isNotified ? PostSubscriptionFrequencyEnum.Never : PostSubscriptionFrequencyEnum.Always,
      );
      // Runs after the change has gone through. Until it ends, data holds the old frequency.
      await refetch();
    } catch (failure) {
      // An aborted request is no fault and stays out of the log.
      if (!isAbort(failure)) serviceLocator.log.exception('[PostSubscription]', failure);
    }
  });

  return (
    <SmallCircleButton
      {...buttonProps}
      accessibilityLabel="Notify me of new posts"
      disabled={isFetching || isSending}
      name={!frequency ? 'bell-outline' : isNotified ? 'bell-ring-outline' : 'bell-plus-outline'}
      // Where it is not known what holds, a press finds out.
      onPress={frequency ? toggle : () => refetch()}
    />
  );
}

async function setFrequency(
  entityGuid: string,
  frequency: PostSubscriptionFrequencyEnum,
): Promise<void> {
  // The second function lets deliver find out whether a change took hold when its answer did not
  // arrive.
  await deliver<unknown>(
    gqlFetcher(UpdatePostSubscriptionsDocument, { entityGuid, frequency }),
    async () => {
      // Asks the server directly and not through the hook's query, whose data may be from before
      // the change.
      const fetch = gqlFetcher<GetPostSubscriptionQuery, object>(GetPostSubscriptionDocument, {
        entityGuid,
      });
      const { postSubscription } = await fetch();
      // Gives undefined and not false where the server holds another value, so that it counts as
      // no result.
      return postSubscription.frequency === frequency || undefined;
    },
  );
}
