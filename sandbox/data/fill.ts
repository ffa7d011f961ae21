/*
 * Builds the sample world by running the `add…` steps in a fixed order on one state. They share a
 * single `SampleNetwork`, except for `addCredits`, which takes the state itself.
 */
import type { SandboxState } from '../state';
import { addBlogs } from './blogs';
import { addBoosts } from './boosts';
import { addChats } from './chats';
import { addCredits } from './credits';
import { addGeneratedPosts } from './generatedPosts';
import { addGroups } from './groups';
import { addMembers, addSubscriptions } from './members';
import { addNotifications } from './notifications';
import { addPayments } from './payments';
import { addGroupPosts, addPosts } from './posts';
import { SampleNetwork } from './SampleNetwork';
import { addSupervelms } from './supervelms';
import { addTiers } from './tiers';

export interface SampleOptions {
  /** So many generated posts beside the written ones, for benchmarks. */
  posts?: number;
}

export function fill(state: SandboxState, { posts = 0 }: SampleOptions): void {
  const network = new SampleNetwork(state);
  // Comes first, because later steps look people up by username.
  addMembers(network);
  addSubscriptions(network);
  addTiers(network);
  addGroups(network);
  addPosts(network);
  addBlogs(network);
  addGeneratedPosts(network, posts);
  // Needs the groups, as one chat belongs to one of them.
  addChats(network);
  addBoosts(network);
  addSupervelms(network);
  addNotifications(network);
  addGroupPosts(network);
  // Reads Grace's groups and Ada's boosts, so both are there by now.
  addCredits(state);
  addPayments(network);
}
