/*
 * Starts a sandbox server for each test and checks it from outside, through callers that send HTTP
 * requests and open sockets as a client would. The tests also reach into the same running sandbox:
 * its state and tokens to prepare or inspect members and posts, its network to change permissions,
 * its faults to make requests fail. Callers that come from signIn are kept in a shared list, and
 * that list and the server are closed after each test. The tests build on no order among
 * themselves, but the steps within one do, as many check that something serves once or changes an
 * answer.
 */
import { Caller, hear } from './Caller';
import { CAPTCHA_TEXT, MAILED_CODE } from './routes/auth';
import { createSandbox, type Sandbox } from './server';

let sandbox: Sandbox;
let callers: Caller[];

beforeEach(async () => {
  sandbox = await createSandbox();
  callers = [];
});
// Clients go before the server that they are connected to. Only callers from signIn are in the
// list, so a test that opens a socket with any other caller has to disconnect it itself.
afterEach(async () => {
  for (const caller of callers) caller.close();
  await sandbox.close();
});

async function signIn(username: string): Promise<Caller> {
  const caller = await Caller.signIn(sandbox.url, username);
  callers.push(caller);
  return caller;
}

function visitor(): Caller {
  return new Caller(sandbox.url);
}

/** A post of theirs, made without a request. */
function post(username: string, message = 'Hello') {
  return sandbox.state.posts.create(guidOf(username), { message });
}

/**
 * An unknown name gives an empty string instead of an error, so a misspelt one shows only later,
 * where the guid is used.
 */
function guidOf(username: string): string {
  return sandbox.state.members.lookUp(username)?.guid ?? '';
}

describe('sessions', () => {
  // Sends whatever refresh token the caller holds at that moment and stores nothing from the
  // answer. A test therefore has to assign the new tokens itself, and can send the same refresh
  // token twice by calling this twice.
  const refresh = (caller: Caller) =>
    caller.call<{ access_token: string; refresh_token: string }>('POST', 'api/v3/oauth/token', {
      grant_type: 'refresh_token',
      client_id: 'mobile',
      refresh_token: caller.refreshToken,
    });

  test('an expired token is refused until it is refreshed, and a refresh token serves once', async () => {
    const ada = await signIn('ada');
    sandbox.faults.expireTokens();
    expect(await ada.get('api/v1/channel/me')).toMatchObject({ status: 401 });
    expect(await ada.get('api/v1/velms/config')).toMatchObject({ status: 401 });

    // The request for new tokens still carries the old ones.
    const { body } = await refresh(ada);
    // The caller still holds the refresh token that was just spent, and a second use of it is
    // refused.
    expect(await refresh(ada)).toMatchObject({ status: 401, body: { error: 'invalid_grant' } });
    ada.token = body.access_token;
    expect(await ada.get('api/v1/channel/me')).toMatchObject({
      status: 200,
      body: { status: 'success', channel: { username: 'ada', email_confirmed: true } },
    });

    // This token has not been used yet, so the refusal below comes from the ended sessions and not
    // from a second use.
    ada.refreshToken = body.refresh_token;
    sandbox.faults.endSessions();
    expect(await refresh(ada)).toMatchObject({ status: 401 });
  });

  test('a token says when it expires, and ends when it is revoked', async () => {
    const ada = await signIn('ada');
    // The payload is the middle one of a token's three parts, which are parted by dots.
    const payload = Buffer.from(ada.token.split('.')[1] ?? '', 'base64url').toString();
    // The claim counts seconds, while Date.now counts milliseconds. A precision of -1 allows a
    // difference of less than 5 seconds, which leaves room for the time that signing in takes.
    expect(JSON.parse(payload).exp).toBeCloseTo(Date.now() / 1000 + 3600, -1);
    await ada.call('POST', 'api/v3/oauth/revoke');
    expect(await ada.get('api/v1/channel/me')).toMatchObject({ status: 401 });
  });

  test('the cookie of a sign-in on the web site speaks for its member', async () => {
    // Takes the value from the same call that the callback route uses for its cookie, without
    // going through the provider's page. The member is then recognised by the x-session-token
    // header alone, as a visitor has not signed in.
    const cookie = sandbox.tokens.issueWebSession(guidOf('linus'));
    const me = (value: string) => visitor().get('api/v1/channel/me', { 'x-session-token': value });
    expect(await me(cookie)).toMatchObject({ body: { channel: { username: 'linus' } } });
    expect(await me('stale')).toMatchObject({ status: 401 });
  });

  test.each([
    ['wrong password', { password: 'wrong' }, 401, { error: 'invalid_grant' }],
    ['unknown member', { username: 'nobody' }, 401, { error: 'invalid_grant' }],
    ['unknown client', { client_id: 'web' }, 401, { error: 'invalid_client' }],
    ['missing password', { password: undefined }, 400, { errors: [{ field: 'password' }] }],
  ])('%s: no token', async (_, change, status, body) => {
    // The change comes last, so each row replaces one value in credentials that are otherwise
    // valid, and the refusal can be put down to that value.
    const credentials = {
      grant_type: 'password',
      client_id: 'mobile',
      username: 'ada',
      password: 'Sandbox1!',
      ...change,
    };
    expect(await visitor().call('POST', 'api/v3/oauth/token', credentials)).toMatchObject({
      status,
      body,
    });
  });

  test('a second factor is asked for, checked, and given up for a recovery code', async () => {
    const grace = visitor();
    // The undefined only holds the place of the second argument, so that the header with the code
    // comes third.
    const withCode = (code: string) =>
      grace.askForToken('grace', undefined, { 'x-velms-2fa-code': code });
    const required = await grace.askForToken('grace');
    expect(required.body).toMatchObject({
      errorId: 'Velms::Core::Security::TwoFactor::TwoFactorRequiredException',
    });
    // This header carries the key that belongs to a mailed code, as the test of the new member
    // shows. Its absence tells a client that no mail is on its way to grace.
    expect(required.headers).not.toHaveProperty('x-velms-email-2fa-key');
    // A wrong code has an errorId of its own, so a client can tell it from a code that was not
    // sent at all.
    expect((await withCode('000000')).body).toMatchObject({
      errorId: 'Velms::Core::Security::TwoFactor::TwoFactorInvalidCodeException',
    });
    expect(await withCode('123456')).toMatchObject({ status: 200 });

    const recover = (recovery_code: string) =>
      grace.call('POST', 'api/v3/security/totp/recovery', {
        username: 'grace',
        password: 'Sandbox1!',
        recovery_code,
      });
    expect((await recover('guess')).body).toMatchObject({ matches: false });
    expect((await recover('recovery-code')).body).toMatchObject({ matches: true });
    // The password alone is enough now: the recovery code has switched the second factor off, not
    // just passed it once.
    expect(await grace.askForToken('grace')).toMatchObject({ status: 200 });
  });

  test('a new member proves to be human and confirms the e-mail address', async () => {
    const { body: captcha } = await visitor().get<{ jwt_token: string }>('api/v2/captcha');
    // The captcha travels as JSON text inside the JSON body, not as a nested object. Each call
    // sends the same jwt_token, which is what lets the test try it twice.
    const register = (clientText: string) =>
      visitor().call('POST', 'api/v1/register', {
        username: 'newcomer',
        email: 'newcomer@example.com',
        password: 'Sandbox1!',
        exclusive_promotions: false,
        captcha: JSON.stringify({ jwtToken: captcha.jwt_token, clientText }),
      });
    expect(await register(CAPTCHA_TEXT)).toMatchObject({ status: 200 });
    // The text is still right, but the captcha has been used up by the first registration. The
    // username is taken by now too, yet the answer names the captcha.
    expect(await register(CAPTCHA_TEXT)).toMatchObject({ body: { message: 'Captcha failed' } });

    const newcomer = await signIn('newcomer');
    const write = () => newcomer.call('PUT', 'api/v3/newsfeed/activity', { message: 'Hi' });
    expect(await write()).toMatchObject({ status: 403, body: { must_verify: true } });

    // Asking without a code starts the confirmation. The key comes back in a header and has to be
    // sent along with the code, or the server could not tell which mail the code belongs to.
    const asked = await newcomer.call('POST', 'api/v3/email/confirm');
    const key = { 'x-velms-email-2fa-key': String(asked.headers['x-velms-email-2fa-key']) };
    const confirm = (code: string) =>
      newcomer.call('POST', 'api/v3/email/confirm', {}, { ...key, 'x-velms-2fa-code': code });
    // A wrong code does not spend the key: the right one passes with the same key right after.
    expect(await confirm('000000')).toMatchObject({ status: 403 });
    expect(await confirm(MAILED_CODE)).toMatchObject({ status: 200 });
    expect(await write()).toMatchObject({ status: 200, body: { message: 'Hi' } });
  });
});

describe('what is refused', () => {
  // The first column is the title and also decides who asks: only the row named visitors goes
  // without signing in. The field langauge has to stay misspelt, as it stands for a field that the
  // settings do not know.
  test.each([
    ['visitors', 'GET', 'api/v1/newsfeed/', {}, 401],
    ['a field of the wrong type', 'PUT', 'api/v3/newsfeed/activity', { message: 1 }, 400],
    ['a field that there is not', 'POST', 'api/v1/settings', { langauge: 'de' }, 400],
    ['a direction that is none', 'PUT', 'api/v1/votes/1/sideways', {}, 400],
    ['what is not there', 'DELETE', 'api/v1/newsfeed/1', {}, 404],
    ['a path that is not there', 'GET', 'api/v9/nothing', {}, 404],
    ['a body that is too large', 'POST', 'api/v1/channel/info', { name: 'x'.repeat(2e6) }, 413],
  ])('%s', async (who, method, path, body, status) => {
    const caller = who === 'visitors' ? visitor() : await signIn('ada');
    expect(await caller.call(method, path, body)).toMatchObject({ status });
  });

  test('what the network has not granted', async () => {
    const ada = await signIn('ada');
    // Set after signing in, so the change has to reach a session that already exists. The list is
    // replaced as a whole, which takes CAN_CREATE_POST away.
    sandbox.network.permissions = ['CAN_INTERACT'];
    expect(await ada.get('api/v1/velms/config')).toMatchObject({
      body: { LoggedIn: true, permissions: ['CAN_INTERACT'] },
    });
    expect(await ada.call('PUT', 'api/v3/newsfeed/activity', { message: 'Hi' })).toMatchObject({
      status: 403,
      body: { message: 'Fordidden: CAN_CREATE_POST is not assigned' },
    });
  });

  test('GraphQL fields that the schema lacks, and credentials that have expired', async () => {
    const ada = await signIn('ada');
    const ask = (query: string) => ada.call('POST', 'api/graphql', { query });
    expect((await ask('query Wrong { nothing }')).body).toMatchObject({
      errors: [{ message: expect.stringContaining('nothing') }],
    });
    expect((await ask('query Type { __typename }')).body).toEqual({
      data: { __typename: 'Query' },
    });
    sandbox.faults.expireTokens();
    // The same query that was just answered now fails with an HTTP status, whereas an unknown
    // field is reported in the errors of the body.
    expect(await ask('query Type { __typename }')).toMatchObject({ status: 401 });
  });
});

describe('faults', () => {
  test('a rule fails the requests that it names, as often as it says', async () => {
    const ada = await signIn('ada');
    const end = sandbox.faults.add({ path: 'api/v1/channel/*', status: 503, times: 1 });
    // A request to another path passes, and does not use up the one time that the rule has.
    expect(await ada.get('api/v1/velms/config')).toMatchObject({ status: 200 });
    expect(await ada.get('api/v1/channel/me?cb=1')).toMatchObject({ status: 503 });
    expect(await ada.get('api/v1/channel/me')).toMatchObject({ status: 200 });
    end();

    // Matches by the name of the GraphQL operation, since all queries share one path.
    sandbox.faults.add({ path: 'api/graphql', operation: 'Slow', delay: 500 });
    const answered: string[] = [];
    const ask = async (name: string) => {
      await ada.call('POST', 'api/graphql', { query: `query ${name} { __typename }` });
      answered.push(name);
    };
    // Both requests leave together, Slow first. Quick can only be answered first if the delay of
    // 500 ms holds back its own request and not the whole server.
    await Promise.all(['Slow', 'Quick'].map(ask));
    expect(answered).toEqual(['Quick', 'Slow']);
  });

  test('an answer is lost after the server has done what it was asked', async () => {
    const ada = await signIn('ada');
    const guids = ['grace', 'linus'].map((name) => sandbox.state.members.lookUp(name)!.guid);
    const isBlocked = () =>
      guids.map((guid) => sandbox.state.members.blocks.has(guidOf('ada'), guid));
    // With every set to 2, the first request gets its answer and the second loses it.
    const end = sandbox.faults.add({ path: 'api/v1/block/*', loseAnswer: true, every: 2 });
    expect(await ada.call('PUT', `api/v1/block/${guids[0]}`)).toMatchObject({ status: 200 });
    await expect(ada.call('PUT', `api/v1/block/${guids[1]}`)).rejects.toMatchObject({
      code: 'ECONNRESET',
    });
    // Read from the state, because the second caller saw only a broken connection. Both blocks are
    // there, so the rule struck after the handler had done its work.
    expect(isBlocked()).toEqual([true, true]);
    // The rule has to go first: its path covers the DELETE requests below as well, and would lose
    // the answer to one of them.
    end();
    await Promise.all(guids.map((guid) => ada.call('DELETE', `api/v1/block/${guid}`)));
  });

  test('set over HTTP: a connection that breaks off', async () => {
    const ada = await signIn('ada');
    // A visitor may set and clear faults, so no sign-in is needed. The path is given without the
    // final slash of the request below, and still matches it.
    await visitor().call('POST', 'sandbox/faults', { path: 'api/v1/newsfeed', drop: true });
    await expect(ada.get('api/v1/newsfeed/')).rejects.toMatchObject({ code: 'ECONNRESET' });
    await visitor().call('DELETE', 'sandbox/faults');
    expect(await ada.get('api/v1/newsfeed/')).toMatchObject({ status: 200 });
    // The log keeps the path as it was sent, with its final slash.
    expect(sandbox.requests.at(-1)).toMatchObject({ path: 'api/v1/newsfeed/', status: 200 });
  });
});

test('a second client sees comments, replies and votes arrive, also after its connection broke', async () => {
  const [ada, linus] = [await signIn('ada'), await signIn('linus')];
  sandbox.state.members.get(guidOf('linus')).email_confirmed = true;
  const { guid } = post('ada');
  const listing = `api/v2/comments/${guid}/0/0:0:0`;
  const { body: thread } = await ada.get<{ socketRoomName: string }>(listing);

  const socket = ada.connect();
  // Call this before the request that causes the event and await it afterwards. An event that
  // arrives before anyone listens is missed.
  const next = (event: string) => hear(socket, event);
  const join = () => {
    socket.emit('join', thread.socketRoomName);
    socket.emit('join', `entity:metrics:${guid}`);
    socket.emit('join', `member:${guidOf('linus')}`);
  };
  // The event comes again after each reconnection. The server knows a reconnected socket as a new
  // one that is in no room, so without joining again the reply, vote and count below would not be
  // heard.
  socket.on('connect', join);
  await next('chat_rooms');

  const write = (parent_path: string) =>
    linus.call<{ comment: { _guid: string; guid: string; child_path: string } }>(
      'POST',
      `api/v1/comments/${guid}/`,
      { comment: 'Hello', parent_path },
    );
  const heard = next('comment');
  const told = next('notification');
  const { comment } = (await write('0:0:0')).body;
  // The event carries guids only, so a client has to read the listing again to get the text, as
  // the next request does.
  expect(await heard).toEqual([guid, guidOf('linus'), comment._guid]);
  await told;
  expect(await ada.get(listing)).toMatchObject({
    body: { comments: [{ _guid: comment._guid, description: 'Hello' }] },
  });

  sandbox.faults.dropSockets();
  await next('disconnect');
  await next('chat_rooms');

  // A comment becomes a reply when its parent_path is the child_path of another. The event names
  // the comment that was answered, not the new reply.
  const replied = next('reply');
  await write(comment.child_path);
  expect(await replied).toEqual([comment._guid]);

  // The request names the comment by its guid, while the event names it by its _guid.
  const voted = next('vote');
  await linus.call('PUT', `api/v1/votes/${comment.guid}/up`);
  expect(await voted).toEqual([comment._guid, guidOf('linus'), 'up']);

  // The event has the same name as the room, and its content is JSON text that has to be parsed.
  const counted = next(`entity:metrics:${guid}`);
  await linus.call('PUT', `api/v1/votes/${guid}/down`);
  const [metrics] = await counted;
  expect(JSON.parse(String(metrics))).toMatchObject({ 'thumbs:down:count': 1 });

  // Connects without a token. This caller is not in the list that is closed after the test, hence
  // the disconnect below.
  const refused = new Caller(sandbox.url).connect();
  expect(await hear(refused, 'connect_error')).toMatchObject([{ message: 'Unauthorized' }]);
  refused.disconnect();
});

test.each([
  ['GET', 'api/v2/feeds/subscribed/activities?sync=1&from_timestamp=', 'ms'],
  ['GET', 'api/v2/feeds/subscribed/activities?sync=1&to_timestamp=', 'ms'],
  ['GET', 'api/v3/newsfeed/subscribed/latest/count?from_timestamp=', 'ms'],
  ['GET', 'api/v2/blockchain/transactions/ledger?from=0&to=', 's'],
])('%s %s takes times in %s only', async (method, path, unit) => {
  const ada = await signIn('ada');
  const now = Date.now();
  // Each path ends with an equals sign, so the time is simply appended. The same moment is sent in
  // both units, which differ by a factor of 1000, and the server has to refuse the wrong one with
  // 400 instead of reading it as a distant date.
  const ask = (time: number) => ada.call(method, `${path}${time}`);
  expect(await ask(now)).toMatchObject({ status: unit === 'ms' ? 200 : 400 });
  expect(await ask(Math.floor(now / 1000))).toMatchObject({ status: unit === 's' ? 200 : 400 });
});

test('a post goes by its picture: its thread, its live counts and a link to it', async () => {
  const ada = await signIn('ada');
  const { state } = sandbox;
  const file = { content: 'bread.webp', mime: 'image/webp' };
  const picture = state.media.upload(guidOf('ada'), file).guid;
  const { guid } = state.posts.create(guidOf('ada'), { attachment_guids: [picture] });
  const { body } = await ada.get<{ entities: { entity_guid: string }[] }>(
    `api/v2/entities/?urns=urn:activity:${guid}`,
  );
  expect(body.entities[0]?.entity_guid).toBe(picture);

  const comment = { comment: 'Look', parent_path: '0:0:0' };
  expect(await ada.call('POST', `api/v1/comments/${picture}`, comment)).toMatchObject({
    body: { comment: { entity_guid: picture, urn: expect.stringContaining(`:${picture}:`) } },
  });
  // Both names lead to one thread: the comment was written under the picture, and is counted under
  // the post too.
  for (const name of [guid, picture]) expect(state.comments.count(name)).toBe(1);
  expect(await ada.get(`api/v2/entities/?urns=urn:activity:${picture}`)).toMatchObject({
    body: { entities: [{ guid, 'comments:count': 1 }] },
  });
});

test('a feed is read to its end without a lost or doubled post while others come and go', async () => {
  const ada = await signIn('ada');
  const now = sandbox.state.now();
  const owners = ['linus', 'grace'].map(guidOf);
  for (const owner of owners) sandbox.state.members.subscribe(guidOf('ada'), owner, true);
  // Owners alternate: even numbers belong to linus, odd ones to grace, 20 each. Numbers 15 and 17
  // are both grace's and both get now - 1005, so a page may end between posts of the same second,
  // where a cursor made of the time alone would lose or repeat one.
  const all = Array.from({ length: 40 }, (_, index) =>
    sandbox.state.posts.create(owners[index % 2] ?? '', {
      message: `${index}`,
      // Some share a second.
      time_created: now - 1000 - Math.floor(index / 3),
    }),
  );

  const read: string[] = [];
  // An empty cursor starts at the top. The loop ends only with an empty page, so a cursor that did
  // not move on would keep it running.
  for (let next = ''; ;) {
    const path = `api/v2/feeds/subscribed/activities?sync=1&limit=15&from_timestamp=${next}`;
    const { body } = await ada.get<{ entities: { guid: string }[]; 'load-next': string }>(path);
    if (!body.entities.length) break;
    read.push(...body.entities.map(({ guid }) => guid));
    next = body['load-next'];
    // Disturbs the feed between pages: a new post at the top must not shift the rest, and the
    // posts of linus drop out once he is blocked.
    post('grace', 'Newer than all');
    await ada.call('PUT', `api/v1/block/${guidOf('linus')}`);
  }
  const wanted = all.map(({ guid }) => guid);
  // Only grace's posts are sure to be read. Some by linus may have come with the first page,
  // before the block, so the result is checked for doubles and for hers, not for an exact list.
  const others = wanted.filter((_, index) => index % 2 === 1);
  expect(new Set(read).size).toBe(read.length);
  expect(read).toEqual(expect.arrayContaining(others));

  const urns = wanted.map((guid) => `urn:activity:${guid}`);
  const { body } = await ada.get<{ entities: object[] }>(`api/v2/entities/?urns=${urns.join()}`);
  // Among many posts, those of a blocked member are left out silently. Asked for alone, as in the
  // next line, such a post is refused with 403.
  expect(body.entities).toHaveLength(others.length);
  expect(await ada.get(`api/v2/entities/?urns=${urns[0]}`)).toMatchObject({ status: 403 });
});

test('a locked post opens to whoever has paid its owner, and to nobody else', async () => {
  const [ada, linus] = [await signIn('ada'), await signIn('linus')];
  const tier = { name: 'Friends', usd: '5', description: '', has_usd: true, has_tokens: false };
  const { body } = await ada.call<{ support_tier: object }>(
    'POST',
    'api/v3/wire/supporttiers/',
    tier,
  );
  const draft = { message: 'Secret', wire_threshold: body, paywall: true };
  const { guid } = (await ada.call<{ guid: string }>('PUT', 'api/v3/newsfeed/activity', draft))
    .body;

  const unlock = () => linus.get(`api/v1/wire/threshold/${guid}`);
  expect(await unlock()).toMatchObject({ status: 403, body: { status: 'error' } });
  const card = sandbox.state.cards.add(guidOf('linus'), 'visa');
  const pay = (amount: number) =>
    linus.call('POST', `api/v2/wire/${guidOf('ada')}`, {
      payload: { method: 'usd', paymentMethodId: card },
      method: 'usd',
      amount,
      recurring: true,
    });
  // 4 dollars fall short of the tier's 5 and leave the post locked; the payment of 5 that follows
  // opens it.
  await pay(4);
  expect(await unlock()).toMatchObject({ status: 403 });
  await pay(5);
  expect(await unlock()).toMatchObject({ body: { activity: { message: 'Secret', paywall: '' } } });

  const grace = new Caller(sandbox.url);
  // Issued directly, because signing in with grace's password would ask for a second factor. She
  // has paid nothing, so she gets the post with an empty message and paywall set to 1.
  grace.token = sandbox.tokens.issue(guidOf('grace')).access_token;
  expect(await grace.get(`api/v2/entities/?urns=urn:activity:${guid}`)).toMatchObject({
    body: { entities: [{ message: '', paywall: '1' }] },
  });
});

test('a reply that was paid for counts among what its author has earned', async () => {
  const mateo = await signIn('mateo');
  const { now, supervelms } = sandbox.state;
  // Method 0 pays in dollars and method 1 in tokens. The 30 therefore turns up in amount_usd, and
  // the 12 in amount_tokens, written as 12 followed by 18 zeros.
  for (const [payment_method, payment_amount] of [
    [0, 30],
    [1, 12],
  ] as const) {
    const { guid } = supervelms.offer(guidOf('ruth'), post('ruth').guid, {
      receiver_guid: guidOf('mateo'),
      payment_amount,
      payment_method,
      reply_type: 0,
      twitter_required: false,
    });
    supervelms.accept(guidOf('mateo'), guid, post('mateo').guid);
  }

  const span = `from=${now() - 60}&to=${now() + 60}`;
  expect(await mateo.get(`api/v3/monetization/earnings/overview?${span}`)).toMatchObject({
    body: {
      earnings: [
        { id: 'wire', amount_usd: 0, amount_tokens: '0' },
        { id: 'supervelm', amount_usd: 30, amount_tokens: `12${'0'.repeat(18)}` },
      ],
    },
  });
  // Net is in cents: 30 dollars give 3000. An empty object matches any entry, but the length of
  // the array has to agree, so there are exactly six transactions, with the new one first.
  expect(await mateo.get('api/v2/payments/stripe/transactions')).toMatchObject({
    body: { transactions: [{ type: 'supervelm', net: 3000 }, { type: 'wire' }, {}, {}, {}, {}] },
  });
});

describe('uploads', () => {
  const png = Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAIAAAABCAYAAAD0In+KAAAAD0lEQVR4nGP4z8DwHwQBEPgD/U6VwW8AAAAASUVORK5CYII=',
    'base64',
  );
  // Builds the multipart body by hand and returns it with its header, ready to be spread into a
  // call. The boundary in the header has to match the one in the body, and the blank line before
  // the bytes ends the part's own headers.
  const form = (bytes: Buffer): [object, Record<string, string>] => [
    Buffer.concat([
      Buffer.from(
        '--edge\r\ncontent-disposition: form-data; name="file"; filename="a.png"\r\ncontent-type: image/png\r\n\r\n',
      ),
      bytes,
      Buffer.from('\r\n--edge--\r\n'),
    ]),
    { 'content-type': 'multipart/form-data; boundary=edge' },
  ];

  test('a picture is measured, shown in a post, and served', async () => {
    const ada = await signIn('ada');
    const { body } = await ada.call<{ guid: string }>('POST', 'api/v1/media/', ...form(png));
    const sent = { message: '', attachment_guids: [body.guid] };
    expect(await ada.call('PUT', 'api/v3/newsfeed/activity', sent)).toMatchObject({
      body: { custom_data: [{ width: '2', height: '1' }] },
    });
    // Anyone may fetch it without signing in, and even the size xlarge gives back the very bytes
    // that were uploaded.
    const served = await visitor().get(`fs/v1/thumbnail/${body.guid}/xlarge`);
    expect(served.headers['content-type']).toBe('image/png');
    expect(served.bytes.equals(png)).toBe(true);

    // The part still claims to be image/png, so the refusal rests on the bytes themselves.
    const wrong = form(Buffer.from('not a picture'));
    expect(await ada.call('POST', 'api/v1/media/', ...wrong)).toMatchObject({ status: 400 });
    const large = form(Buffer.alloc(33 * 1024 * 1024));
    expect(await ada.call('POST', 'api/v1/media/', ...large)).toMatchObject({ status: 413 });
  });

  test('a clip goes to the address that was leased for it, and is played in parts', async () => {
    const ada = await signIn('ada');
    const { body } = await ada.call<{ lease: { presigned_url: string; guid: string } }>(
      'PUT',
      'api/v2/media/upload/prepare/video',
    );
    const { presigned_url, guid } = body.lease;
    const complete = () => ada.call('PUT', `api/v2/media/upload/complete/video/${guid}`);
    expect(await complete()).toMatchObject({ status: 400 });
    // Sent by a visitor: the leased address is the only permission needed. It serves once, so the
    // second upload gets 403.
    const put = () =>
      visitor().call('PUT', presigned_url, Buffer.from('0123456789'), {
        'content-type': 'video/quicktime',
      });
    expect(await put()).toMatchObject({ status: 200 });
    expect(await put()).toMatchObject({ status: 403 });
    expect(await complete()).toMatchObject({ body: { status: 'success' } });

    const video = await ada.get<{ sources: { src: string }[] }>(`api/v2/media/video/${guid}`);
    const part = async (range: string) => {
      const { status, headers, bytes } = await visitor().get(video.body.sources[0]?.src ?? '', {
        range,
      });
      return [status, headers['content-range'], bytes.toString()];
    };
    // Both ends of a range are included, so 2-4 gives three of the ten bytes. An open end runs to
    // the last byte, number 9, and -1 asks for the final byte. A range that starts at 10 lies past
    // the end, and is answered with 416, the full length and no content.
    expect(await part('bytes=2-4')).toEqual([206, 'bytes 2-4/10', '234']);
    expect(await part('bytes=8-')).toEqual([206, 'bytes 8-9/10', '89']);
    expect(await part('bytes=-1')).toEqual([206, 'bytes 9-9/10', '9']);
    expect(await part('bytes=10-')).toEqual([416, 'bytes */10', '']);
  });
});
