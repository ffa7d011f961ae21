import { useEffect, useState } from 'react';

import { NEWSFEED_NEW_POST_POLL_INTERVAL } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useIsInView } from '@/frame/navigation/useIsInView';
import { LoadGuard } from '@/network/sessions/accountBoundary';

import { SeeLatestPill } from './SeeLatestPill';

interface SeeLatestButtonProps {
  /** Tells how many entries the whole list has. */
  countEndpoint: string;
  /** Shows the new ones; they are no longer new once its promise resolves. */
  onPress: () => Promise<unknown>;
}

/** Floats over a list that has grown since the member looked at it. */
export const SeeLatestButton = (props: SeeLatestButtonProps) => (
  // Another list is counted from the beginning.
  <GrowthButton key={props.countEndpoint} {...props} />
);

interface Growth {
  /** How many the member knows of; nothing until the list was first counted. */
  known?: number;
  count: number;
}

const NOT_COUNTED: Growth = { count: 0 };

function GrowthButton({ countEndpoint, onPress }: SeeLatestButtonProps) {
  const [{ known = 0, count }, setGrowth] = useState(NOT_COUNTED);
  const [polls] = useState(() => new LoadGuard());
  const isInView = useIsInView();

  useEffect(() => {
    if (!isInView) return undefined;
    const poll = async () => {
      const isWanted = polls.start();
      // The next poll may reach the server again.
      const reply = await fetchCount(countEndpoint).catch(() => undefined);
      if (reply === undefined || !isWanted()) return;
      // What has left the list must not hide what comes next.
      setGrowth((old) => ({ known: Math.min(old.known ?? reply, reply), count: reply }));
    };
    const timer = setInterval(() => void poll(), NEWSFEED_NEW_POST_POLL_INTERVAL);
    return () => {
      clearInterval(timer);
      polls.cancel();
    };
  }, [countEndpoint, polls, isInView]);

  const showLatest = async () => {
    await onPress();
    polls.cancel();
    setGrowth(NOT_COUNTED);
  };
  return <SeeLatestPill count={count - known} onPress={showLatest} top={170} />;
}

async function fetchCount(endpoint: string): Promise<number> {
  const { count = 0 } = await serviceLocator.api.get<{ count?: number }>(endpoint);
  return count;
}
