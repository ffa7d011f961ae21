import type { UserModel } from '@/models/entities/UserModel';

import { Recommendation } from './Recommendation';

interface ChannelRecommendationProps {
  /** "channel" on somebody's page, which is then given as `channel`, or "newsfeed" among the posts. */
  location: 'channel' | 'newsfeed';
  channel?: UserModel;
  /** It loads even while it does not show. */
  visible?: boolean;
}

/** Channels to follow, for the pages of other channels. Removed from one, it is gone from all. */
export const ChannelRecommendation = (props: ChannelRecommendationProps) => (
  <Recommendation {...props} dismissalKey="channel-recommendation:feed" type="channel" />
);
