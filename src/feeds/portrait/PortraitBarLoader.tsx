import { useEffect } from 'react';

import { useStores } from '@/models/stores/useStores';
import { useRenewedSession } from '@/network/sessions/useRenewedSession';

/** The first posts come before this, in milliseconds. */
const DELAY = 1500;

/** Loads the moments once the tabs have been there for a while. */
export default function PortraitBarLoader() {
  const { portrait } = useStores();
  useEffect(() => {
    const timer = setTimeout(() => void portrait.load(), DELAY);
    return () => clearTimeout(timer);
  }, [portrait]);
  useRenewedSession(() => void portrait.load());
  return null;
}
