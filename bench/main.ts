/*
 * Starts the chosen measurements one after another and prints each figure on its own line. The
 * addresses of the two sites come from the environment.
 */
import { measureChat } from './chat';
import { measureFeed } from './feed';
import { measureFeedStore } from './feedStore';
import { measureFirstScreen } from './firstScreen';
import { measureLedger } from './ledger';
import { measureLists } from './lists';
import { measureNotifications } from './notifications';
import { measureTyping } from './typing';

const { WEBSITE = '', SHOWCASE = '' } = process.env;

const MEASUREMENTS = {
  // Wrapped in a function, so that nothing is measured until main calls it.
  firstScreen: () => measureFirstScreen(WEBSITE),
  feed: () => measureFeed(WEBSITE),
  feedStore: measureFeedStore,
  lists: () => measureLists(SHOWCASE),
  ledger: () => measureLedger(WEBSITE),
  chat: () => measureChat(WEBSITE),
  notifications: () => measureNotifications(WEBSITE),
  typing: () => measureTyping(WEBSITE),
};

/** Runs the measurements named on the command line, or all. It judges nothing. */
async function main(chosen: string[]): Promise<void> {
  // The order is that of the table, not of the command line: "lists feed" still runs feed first.
  for (const [name, measure] of Object.entries(MEASUREMENTS)) {
    if (chosen.length > 0 && !chosen.includes(name)) continue;
    for (const [what, figure] of Object.entries(await measure())) {
      console.log(`${what.padEnd(40)} ${figure}`);
    }
  }
}

void main(process.argv.slice(2));
