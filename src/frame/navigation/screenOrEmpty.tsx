import type { ComponentType } from 'react';

import { Screen } from '@/kit/screens/Screen';
import { Empty } from '@/kit/status/Empty';
import { findScreen, type ScreenName } from './screens';

function EmptyScreen() {
  return (
    <Screen safe>
      <Empty />
    </Screen>
  );
}

/** For tabs, which need something to show while their screen is not built. */
export function screenOrEmpty(name: ScreenName): ComponentType<object> {
  return findScreen(name) ?? EmptyScreen;
}
