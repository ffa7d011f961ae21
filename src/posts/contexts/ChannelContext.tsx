import { createContext, type ComponentType, useContext } from 'react';

import type { UserModel } from '@/models/entities/UserModel';

export interface ChannelContextValue {
  channel?: UserModel;
}

/** The channel on whose screen something is shown; empty elsewhere. */
export const ChannelContext = createContext<ChannelContextValue>({});

export function useChannelContext(): ChannelContextValue {
  return useContext(ChannelContext);
}

/** Gives a component the channel on whose screen it stands. */
export function withChannelContext<Props extends ChannelContextValue>(
  Component: ComponentType<Props>,
): ComponentType<Props> {
  function WithChannelContext(props: Props) {
    return <Component {...props} {...useChannelContext()} />;
  }
  WithChannelContext.displayName = `withChannelContext(${Component.displayName ?? Component.name})`;
  return WithChannelContext;
}
