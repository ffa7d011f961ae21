import { useState } from 'react';

import { serviceLocator } from './serviceLocator';
import type { ServiceArguments, ServiceMap } from './ServiceMap';

type PlainKey = Exclude<keyof ServiceMap, keyof ServiceArguments>;

/** A service that stays the same as long as the component lives, also one that is made for each caller. */
export function useService<Key extends PlainKey>(key: Key): ServiceMap[Key] {
  const resolve = serviceLocator.resolve as (key: Key) => ServiceMap[Key];
  const [service] = useState(() => resolve(key));
  return service;
}
