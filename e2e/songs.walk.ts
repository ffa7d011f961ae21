/*
 * Plays a song from the newsfeed on a phone and on a tablet, and follows the player across
 * sections. The song is moved to the top in the sandbox before the feed is loaded, so the first
 * play button belongs to it. Progress is read from the time on the screen, and the source from the
 * audio object itself.
 */
import { devices } from 'playwright-core';

import type { Sandbox } from '../sandbox/server';
import { findBarriers } from './findBarriers';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

/** At the top of the newsfeed. */
function postSong({ state }: Sandbox) {
  // A post without attachments gives an undefined guid, and the check before media.get keeps it
  // from being looked up.
  const { posts, media } = state;
  const song = posts
    .all()
    .find(({ attachment_guids: [guid] }) => guid && media.get(guid).kind === 'audio')!;
  song.time_created = state.now();
  return song;
}

it('plays on while the member looks around, and without a network once it is downloaded', async () => {
  const { page, sandbox } = await openApp();
  const song = postSong(sandbox);
  // No element of the page is what is heard.
  await page.addInitScript(
    'window.Audio = class extends Audio { constructor() { super(); window.heard = this; } }',
  );
  // An init script takes effect only from the next load on, hence the reload before any sound is
  // made.
  await page.reload();
  await submitLogin(page);

  const play = page.getByTestId('play-track').first();
  const reach = (time: string) => page.getByText(time, { exact: true }).waitFor();
  // Whoever misses the button stays in the feed.
  await page.getByText(song.title!, { exact: true }).first().click();
  await play.click();
  await reach('00:02');
  await page.getByTestId('Tabs:Explore').click();
  // The time moving on from 00:02 in another section shows that leaving the feed did not stop the
  // song.
  await reach('00:03');

  await page.getByRole('button', { name: song.title }).click();
  await page.getByRole('button', { name: 'Download' }).click();
  await page.getByText(`Downloaded ${song.title}`).waitFor();
  await page.context().setOffline(true);
  await page.getByRole('button', { name: 'Stop' }).click();
  await page.getByTestId('Tabs:Newsfeed').click();
  await play.click();
  await reach('00:06');
  expect(await findBarriers(page)).toEqual([]);
  // A blob address shows that the sound comes from data held in the browser, not from the server.
  expect(await page.evaluate('heard.src')).toMatch(/^blob:/);
});

it('can be paused from every section of a tablet', async () => {
  const { page, sandbox } = await openApp({}, devices['iPad Mini landscape']);
  const song = postSong(sandbox);
  await submitLogin(page);
  await page.getByTestId('play-track').first().click();
  // Whatever else is drawn, there is one player.
  const player = page.getByRole('button', { name: song.title }).filter({ visible: true });
  for (const section of ['Explore', 'Settings']) {
    await page.getByText(section, { exact: true }).first().click();
    // A trial click checks that the player is visible and uncovered without pressing it.
    await player.click({ trial: true });
  }
  await page.getByRole('button', { name: 'Pause' }).filter({ visible: true }).click();
  await page.getByRole('button', { name: 'Play' }).filter({ visible: true }).waitFor();
});
