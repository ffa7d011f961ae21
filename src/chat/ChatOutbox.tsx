import { useEffect } from 'react';

import { resumeSending } from './data/outbox';

/** Sends what was still on its way when the app closed or another account took over. */
export default function ChatOutbox() {
  useEffect(resumeSending, []);
  return null;
}
