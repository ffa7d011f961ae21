/*
 * Opens blogs inside the app and watches what their markup sets off. The first test puts its own
 * text into a blog of the sandbox before logging in, and answers some of the blog's requests
 * itself. Anything that opens by itself lands in one list, which has to be empty until the link is
 * tapped. The second test reaches a blog through the search.
 */
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

/** Everything in it would run or lead away by itself. */
const BEGINNING = `
  <script>top.document.title = 'script'</script>
  <img src="/none" onerror="top.document.title = 'picture'">
  <me<meta>ta http-equiv="refresh" content="0;url=/away">
  <style>.tall { min-height: 100vh }</style>
  <p class="tall" style="min-height: 110vh">The beginning</p>
  <IFRAME allow="camera" src="/embedded"></IFRAME>`;
/**
 * The last tag is left open, so anything put behind this text would be read as part of that tag.
 */
const END = `
  <img src="/late">
  <p>The end, and <a href="https://example.com/">more</a></p>
  <meta http-equiv="refresh" content="0;url=/away" `;

it('shows a blog that was written to do harm, whole, and nothing opens until it is tapped', async () => {
  const { sandbox, page } = await openApp();
  const { posts } = sandbox.state;
  const blog = posts.all().find(({ subtype }) => subtype === 'blog')!;
  blog.description = BEGINNING + '<p>More of it</p>'.repeat(200) + END;

  // Collects dialogs, new pages and requests for /away. The listeners have to be in place before
  // the blog is opened.
  const seen: string[] = [];
  page.on('dialog', (dialog) => {
    seen.push(dialog.message());
    void dialog.dismiss();
  });
  page.context().on('page', (opened) => seen.push(opened.url()));
  await page.route('/away', (route) => {
    seen.push(route.request().url());
    return route.abort();
  });
  // Does nothing until /late is requested. The route then swaps in the real answer, which keeps
  // the picture back until the frame has fitted the text once.
  let sendPicture = () => Promise.resolve();
  await page.route('/late', (route) => {
    const body = '<svg xmlns="http://www.w3.org/2000/svg" width="300" height="900"/>';
    sendPicture = () => route.fulfill({ contentType: 'image/svg+xml', body });
  });
  const script = "alert('frame'); open('/away'); top.location = '/away'";
  await page.route('/embedded', (route) =>
    route.fulfill({ contentType: 'text/html', body: `<script>${script}</script>` }),
  );

  await submitLogin(page);
  await page.getByTestId('post').first().waitFor();
  // Waiting for the load event could hang here, since the picture is held back until later.
  await page.goto(`/blog/view/${blog.guid}`, { waitUntil: 'commit' });
  const frame = page.locator('iframe[title="Blog"]');
  const text = frame.contentFrame();
  const end = text.getByText('The end');
  const getBottom = async (place: typeof frame) => {
    const { y, height } = (await place.boundingBox())!;
    return y + height;
  };
  /** Until the frame ends right below the text. */
  const waitForFit = async () => {
    // boundingBox measures from the main page even for an element in a frame, so the two bottoms
    // can be subtracted.
    const getRest = async () => (await getBottom(frame)) - (await getBottom(end));
    // A gap between 0 and 20 pixels ends the wait: 14 is 4 away from 10 and passes, 0 is 10 away
    // and does not.
    while (Math.abs((await getRest()) - 10) >= 10) await page.waitForTimeout(50);
  };
  const getHeight = async () => (await frame.boundingBox())!.height;
  await end.waitFor();
  await waitForFit();

  const before = await getHeight();
  await sendPicture();
  // The picture is 900 pixels high, so the frame has to grow before the fit is measured again.
  while ((await getHeight()) === before) await page.waitForTimeout(50);
  await waitForFit();
  await end.scrollIntoViewIfNeeded();
  expect(seen).toEqual([]);
  expect(await page.title()).not.toMatch(/script|picture/);

  await text.getByText('more', { exact: true }).click();
  await page.getByText('In-app browser').waitFor();
});

it('opens a blog that is found among the posts in the app, not in a browser', async () => {
  const { page } = await openApp();
  await submitLogin(page);
  await page.getByTestId('post').first().waitFor();
  await page.goto('/discovery/search?q=How%20to%20lend');
  await page.getByTestId('post').getByText('How to lend a book').click();
  await page.locator('iframe[title="Blog"]').contentFrame().getByText('Rule one').waitFor();
});
