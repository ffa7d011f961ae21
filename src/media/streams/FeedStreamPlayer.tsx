import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';

import type { ActivityModel } from '@/models/entities/ActivityModel';

import { StreamPlayer } from './StreamPlayer';

export interface FeedStreamPlayerProps {
  /** The post or comment that links to the stream. */
  entity: ActivityModel;
  /** Of the stream, with the streaming service. */
  id: string;
}

/** A stream among posts: it plays, and is looked after, only while its post can be seen. */
export const FeedStreamPlayer = observer(function FeedStreamPlayer({
  entity,
  id,
}: FeedStreamPlayerProps) {
  const isFocused = useIsFocused();
  // Only posts are told when they come onto the screen.
  const isVisible = entity.is_visible || entity.type === 'comment';
  return <StreamPlayer enabled={isVisible && isFocused} id={id} />;
});
