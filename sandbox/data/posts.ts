/*
 * Publishes the sample posts through network.post, which takes a sample and returns the post it
 * made. addPosts merges the themed lists and works from the oldest post to the newest, then pins a
 * comment and passes some posts on, both of which look up posts by key and so depend on the
 * earlier step. addGroupPosts handles one more list separately, in the order in which it is
 * written.
 */
import { everyday } from './posts/everyday';
import { inGroups } from './posts/groups';
import { kitchen } from './posts/kitchen';
import { outdoors } from './posts/outdoors';
import { workshop } from './posts/workshop';
import type { SampleNetwork } from './SampleNetwork';
import { secondsAgo, type Ago } from './samples';

/** Who passed which post on, and when. */
const revelms: [by: string, key: string, ago: Ago][] = [
  ['ruth', 'aurora', '1h'],
  ['tomas', 'poster', '5h'],
  ['repaircafe', 'map', '11h'],
  ['noor', 'nocturne', '2h'],
  ['sam', 'cat', '4h'],
  ['ada', 'swim', '2d'],
];

/**
 * The order inside matters: samples first, then the pinned comment and the revelms, since 'map'
 * and the other keys lead nowhere until their posts exist.
 */
export function addPosts(network: SampleNetwork): void {
  // Spreading makes a new array, so the sort leaves the imported lists in their own order. Posts
  // of equal age stay in the order of this line, because the sort is stable.
  const samples = [...outdoors, ...kitchen, ...workshop, ...everyday];
  // What is quoted must be there first.
  samples.sort((a, b) => secondsAgo(b.ago) - secondsAgo(a.ago));
  // The order of these calls is what makes quotes work: 'waltz' is '1d' old and quotes 'map',
  // which is '3d' old and so is posted earlier.
  for (const sample of samples) network.post(sample);
  // Takes the first comment under the post, or undefined if there is none, which the check below
  // covers.
  const [firstOnMap] = network.state.comments.under(network.entity('map'));
  if (firstOnMap) firstOnMap.pinned = true;
  // Not sorted by age, unlike the samples. That is fine because the revelms refer to samples,
  // which have all been posted by now, and not to each other.
  for (const [by, key, ago] of revelms) {
    // Starts out as a quote without a message; the flag set afterwards is what separates a revelm
    // from a quote.
    const revelm = network.post({ by, ago, quotes: key });
    revelm.is_revelm = true;
  }
}

/**
 * Separate from addPosts, so the caller decides when it runs. A group field does not decide which
 * function handles a post: the lists of addPosts contain group posts too.
 */
export function addGroupPosts(network: SampleNetwork): void {
  // No sorting happens here, so a post that quotes another one of this list has to stand below it.
  for (const sample of inGroups) network.post(sample);
}
