import { type ComponentType, lazy, Suspense, useEffect, useState } from 'react';

import { ErrorBoundary } from '@/kit/errors/ErrorBoundary';
import { runAfterInteractions } from '@/platform/runAfterInteractions';

/** The first posts come before the parts, on a slow device up to this, in milliseconds. */
const LONGEST_DELAY = 2000;

/** What folders above the frame add to the tabs and the drawer. Each draws nothing while it has nothing. */
export type PartName =
  /** The round button over a list of posts, which opens the composer. */
  | 'CaptureFab'
  /** The small player above the tab bar, while a track is active. */
  | 'FloatingAudioPlayer'
  /** `TabDot` on the chat tab while there are unread messages. It also keeps their number. */
  | 'ChatBadge'
  /** Sends the messages that were left to send, whether or not chat is among the sections. */
  | 'ChatOutbox'
  /** `IconDot` on the icon of the discovery section, which only the drawer has. */
  | 'DiscoveryBadge'
  /** `AlertDot` on the icon of the notifications tab. It also starts the count. */
  | 'NotificationsBadge'
  /** `ComposeButton` with what it opens. */
  | 'DrawerCompose'
  /** Loads what the newsfeed shows above its posts, once the tabs have been there for a while. */
  | 'PortraitBarLoader';

export type PartLoaders = {
  readonly [Name in PartName]?: () => Promise<{ default: ComponentType }>;
};

const parts = new Map<PartName, ComponentType>();

export function registerParts(loaders: PartLoaders): void {
  for (const [name, load] of Object.entries(loaders)) parts.set(name as PartName, lazy(load));
}

/** A part of a higher folder. It loads after what is around it, and never takes that with it. */
export function Part({ name }: { name: PartName }) {
  const [isDue, setDue] = useState(false);
  useEffect(() => runAfterInteractions(() => setDue(true), LONGEST_DELAY), []);
  const Component = parts.get(name);
  return isDue && Component ? (
    <ErrorBoundary fallback={<></>}>
      <Suspense>
        <Component />
      </Suspense>
    </ErrorBoundary>
  ) : null;
}
