/*
 * Creates one validation store and shares it through context, so the number step and the code step
 * work on the same state.
 */
import { createContext, type PropsWithChildren, use, useState } from 'react';

import {
  createPhoneValidationStore,
  type PhoneValidationStore,
} from './createPhoneValidationStore';

const PhoneValidationContext = createContext<PhoneValidationStore | undefined>(undefined);

interface PhoneValidationProviderProps extends PropsWithChildren {
  /** The number is the member's. */
  onConfirm: () => void;
}

/** Gives the steps of one validation their store. */
export function PhoneValidationProvider({ onConfirm, children }: PhoneValidationProviderProps) {
  // Made on the first render only: the store keeps the onConfirm of that render, and a later one
  // is ignored.
  const [store] = useState(() => createPhoneValidationStore(onConfirm));
  return <PhoneValidationContext value={store}>{children}</PhoneValidationContext>;
}

export function usePhoneValidationStore(): PhoneValidationStore {
  const store = use(PhoneValidationContext);
  if (!store) throw new Error('There is no PhoneValidationProvider around this component');
  return store;
}
