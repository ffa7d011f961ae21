import type { SandboxState } from '../state';
import { addCredits } from './credits';
import { addMembers } from './members';

export interface SampleOptions {
  /** So many generated posts beside the written ones, for benchmarks. */
  posts?: number;
}

export function fill(state: SandboxState, _options: SampleOptions): void {
  addMembers(state);
  addCredits(state);
}
