/*
 * Plays moments in the feed's viewer and judges the first test by the requests that the sandbox
 * has received, not by the pictures on the screen. Both tests first make the existing posts two
 * days older, then add members whom ada follows and who have fresh posts, so that the moments are
 * known in advance. The rest is a matter of timing: pauses let a screen become ready for touches,
 * or give the viewer time to go on where it should not.
 */
import { addMember, addPosts } from '../testing/addPosts';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

/**
 * In seconds, like the time_created that it is taken from: 172,800.
 */
const TWO_DAYS = 2 * 24 * 60 * 60;

it('plays the moments of five members with boosts among them, and closes after the last', async () => {
  const { page, sandbox } = await openApp();
  const { state } = sandbox;
  const ada = state.members.lookUp('ada')!.guid;
  // A post without attachments gives undefined here, and has to be sorted out before the media are
  // asked.
  const isPicture = (guid = '') => Boolean(guid) && state.media.get(guid).kind === 'image';
  const pictures = state.posts
    .all()
    .map(({ attachment_guids: [guid] }) => guid!)
    .filter(isPicture);
  for (const post of state.posts.all()) post.time_created -= TWO_DAYS;
  const owners = Array.from({ length: 5 }, () => addMember(state));
  for (const owner of owners) state.members.subscriptions.set(ada, owner, true);
  const moments = addPosts(state, 5, ...owners);
  moments.forEach((guid, index) => {
    // Needs at least five posts with a picture in the sandbox, one for each moment.
    state.posts.get(guid).attachment_guids = [pictures[index]!];
  });

  /** As the server has heard of them. */
  const getViews = () =>
    sandbox.requests
      .filter(({ body }) => (body as { medium?: string } | undefined)?.medium === 'portrait')
      .map(({ path }) => (path.includes('/boost/') ? 'boost' : path.split('/').at(-1)));
  const [a, b, c, d, e] = moments;
  // Waits up to 8 seconds for as many views as expected, then compares the whole list, so a view
  // too many fails as well as a missing one. When the number is reached already it does not wait,
  // so a check that nothing has happened needs its own pause before it.
  const expectViews = async (...expected: (string | undefined)[]) => {
    const deadline = Date.now() + 8000;
    while (getViews().length < expected.length && Date.now() < deadline) {
      await page.waitForTimeout(50);
    }
    expect(getViews()).toEqual(expected);
  };

  await submitLogin(page);
  const { username } = state.members.get(state.posts.get(a!).owner_guid);
  const avatars = page.getByLabel(username, { exact: true });
  // The one above the feed comes after that of the post.
  await avatars.nth(1).waitFor();
  await avatars.first().click();
  await expectViews(a);

  const tap = async () => {
    // The pages turn before they can be tapped.
    await page.waitForTimeout(500);
    await page.touchscreen.tap(300, 400);
  };
  const phone = await page.context().newCDPSession(page);
  // Without an x the list of points is empty, as the lifting of the finger requires.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
    phone.send('Input.dispatchTouchEvent', { type, touchPoints: x ? [{ x, y: 400 }] : [] });
  // No screen takes a touch as soon as it opens.
  await page.waitForTimeout(500);
  await touch('touchStart', 300);
  // Longer than a moment would be shown: as long as the finger stays down, the viewer must not go
  // on.
  await page.waitForTimeout(6000);
  await touch('touchEnd');
  await expectViews(a);

  await tap();
  await expectViews(a, b);

  await touch('touchStart', 300);
  // Fifteen moves of 15 pixels, from 290 to 80, make a swipe to the left, which has to lead on
  // just as a tap does.
  for (let x = 290; x >= 80; x -= 15) await touch('touchMove', x);
  await touch('touchEnd');
  await expectViews(a, b, 'boost');

  await page.waitForTimeout(500);
  await page.getByRole('button', { name: 'Comments' }).tap();
  await page.getByText('Add your comment').waitFor();
  // Open comments hold the viewer too, and no further view may come in during these 6 seconds.
  await page.waitForTimeout(6000);
  await expectViews(a, b, 'boost');
  await page.getByRole('button', { name: 'Close' }).tap();

  // Nothing is tapped here: with the comments closed, the viewer has to go on by itself.
  await expectViews(a, b, 'boost', c);
  await tap();
  await expectViews(a, b, 'boost', c, d);
  await tap();
  // A boost comes after every second moment: a, b, boost, c, d, boost, e.
  await expectViews(a, b, 'boost', c, d, 'boost');
  await tap();
  await expectViews(a, b, 'boost', c, d, 'boost', e);
  await page.getByText('New Moment').waitFor();
  // After the last moment the viewer closes without a tap.
  await page.getByLabel('Next moment').waitFor({ state: 'detached' });
  // Five moments and two boosts, and none reported again on closing.
  expect(getViews()).toHaveLength(7);
});

it('tries a video again that could not be played, and does not go on instead', async () => {
  const { page, sandbox } = await openApp();
  const { state } = sandbox;
  const clip = state.media.all().find(({ kind }) => kind === 'video')!.guid;
  for (const post of state.posts.all()) post.time_created -= TWO_DAYS;
  const owner = addMember(state);
  state.members.subscriptions.set(state.members.lookUp('ada')!.guid, owner, true);
  const [moment] = addPosts(state, 1, owner);
  state.posts.get(moment!).attachment_guids = [clip];
  // Set before the login, so that the first try to load the video is sure to fail.
  sandbox.faults.add({ path: '/api/v2/media/video/*', status: 500 });

  await submitLogin(page);
  const avatars = page.getByLabel(state.members.get(owner).username, { exact: true });
  await avatars.nth(1).waitFor();
  await avatars.first().click();
  await page.getByLabel('Next moment').waitFor();
  // The one in the feed lies below.
  const retry = page.getByText('Try again').last();
  await retry.waitFor();
  // No screen takes a touch as soon as it opens.
  await page.getByTestId('doubleTapShield').first().waitFor({ state: 'detached' });
  // The cause is gone before the tap, so the second try can succeed.
  sandbox.faults.clear();
  const { x, y } = (await retry.boundingBox())!;
  // Taps a point on the screen and not an element, so whatever lies on top gets the touch, as with
  // a real finger.
  await page.touchscreen.tap(x + 5, y + 5);
  await page.waitForFunction(() => document.querySelector('video')?.paused === false);
  // This is the one moment there is, so going on would have closed the viewer.
  expect(await page.getByLabel('Next moment').isVisible()).toBe(true);
});
