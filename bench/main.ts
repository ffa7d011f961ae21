import { measureFeedStore } from './feedStore';
import { measureFirstScreen } from './firstScreen';

const MEASUREMENTS = { firstScreen: measureFirstScreen, feedStore: measureFeedStore };

/** Runs the measurements named on the command line, or all. It judges nothing. */
async function main(website: string, chosen: string[]): Promise<void> {
  for (const [name, measure] of Object.entries(MEASUREMENTS)) {
    if (chosen.length > 0 && !chosen.includes(name)) continue;
    for (const [what, figure] of Object.entries(await measure(website))) {
      console.log(`${what.padEnd(40)} ${figure}`);
    }
  }
}

void main(process.env.WEBSITE ?? '', process.argv.slice(2));
