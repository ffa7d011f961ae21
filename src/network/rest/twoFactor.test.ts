/*
 * Plays the second factor through against the sandbox server. A mocked navigate() takes the place
 * of the screen: it records the props in screens and lets the next function in answers act as the
 * member. A test fills answers first, then logs in or sends a request, and compares the screens
 * shown and the headers sent. Every test starts with a new client, a cleared session and empty
 * records.
 */
import { openSandbox } from '../../../testing/openSandbox';
import { startClient } from '../../../testing/startClient';
import { TWO_FACTOR_ERROR } from './twoFactor';

const PASSWORD = 'Sandbox1!';
const CONFIRM = 'api/v3/email/confirm';

/**
 * Has to follow the props that answerTwoFactorChallenge passes to navigate().
 */
interface Screen {
  onConfirm(code: string): Promise<unknown>;
  onCancel(): void;
  mfaType: string;
  oldCode: string;
  showRecovery: string | false;
}

const sandbox = openSandbox();
let client: ReturnType<typeof startClient>;
/** What the member does on each screen that asks for a code; the next one is taken each time. */
let answers: ((screen: Screen) => unknown)[];
let screens: Screen[];

beforeEach(async () => {
  client = startClient();
  client.storages.session.clearAll();
  await client.session.init();
  // The sandbox serves all tests here, so its log is emptied in place; some tests count the
  // entries or read the last one.
  sandbox.requests.length = 0;
  answers = [];
  screens = [];
  client.navigation.navigate.mockImplementation((route: string, screen: Screen) => {
    expect(route).toBe('TwoFactorConfirmation');
    screens.push(screen);
    // Once the answers are used up nobody reacts to the screen, and the request stays pending.
    answers.shift()?.(screen);
  });
});

const enter = (code: string) => (screen: Screen) => screen.onConfirm(code);
/** Has another code sent first, while the screen stays open. */
const enterNewCode = async (screen: Screen) => {
  // The mocked navigation does not follow the route by itself. Reporting the screen as open makes
  // the next challenge throw a TwoFactorError instead of opening a second screen.
  client.navigation.getCurrentState.mockReturnValue({ name: 'TwoFactorConfirmation' });
  await expect(screen.onConfirm('')).rejects.toMatchObject({ name: 'TwoFactorError' });
  await screen.onConfirm('123456');
};

test('a wrong code brings the screen back, a right one completes the request', async () => {
  // The refused 000000 is still in the request when the server challenges again, and so becomes
  // the oldCode of the second screen.
  answers = [enter('000000'), enter('123456')];
  await client.auth.login('grace', PASSWORD);
  expect(client.session.getUser().username).toBe('grace');
  expect(screens).toMatchObject([
    { mfaType: 'totp', oldCode: '', showRecovery: 'grace' },
    { mfaType: 'totp', oldCode: '000000', showRecovery: 'grace' },
  ]);
});

describe('who has lost the authenticator', () => {
  beforeEach(() => {
    // The member outlives a single test, so only the first one registers her.
    if (sandbox.state.members.lookUp('mary')) return;
    const account = { username: 'mary', email: 'mary@example.com', password: PASSWORD };
    const mary = sandbox.state.members.register(account);
    mary.totp = { code: '123456', recovery_code: 'lifeline' };
  });

  // "deadline" has 8 characters, more than the 6 of an ordinary code, and is therefore tried as a
  // recovery code.
  test.each([
    ['another code', enter('deadline'), "The recovery code you enter doesn't match"],
    ['nothing', (screen: Screen) => screen.onCancel(), 'Canceled'],
  ])('and enters %s stays out', async (_what, answer, message) => {
    answers = [answer];
    await expect(client.auth.login('mary', PASSWORD)).rejects.toThrow(message);
    expect(client.session.showAuthNav).toBe(true);
  });

  test('gets in with the recovery code, and is told what it did', async () => {
    answers = [enter('lifeline')];
    await client.auth.login('mary', PASSWORD);
    expect(client.session).toMatchObject({ userLoggedIn: true, recoveryCodeUsed: true });
  });
});

test('a new code by SMS goes out with the key that came with it', async () => {
  await client.auth.login('ada', PASSWORD);
  // Each fault works once: the first challenges the original request, the second the request for
  // another code, and the third sending gets through.
  for (const key of ['first', 'second']) {
    sandbox.faults.add({
      path: 'api/v1/settings',
      status: 403,
      headers: { 'x-velms-sms-2fa-key': key },
      body: { status: 'error', errorId: TWO_FACTOR_ERROR },
      times: 1,
    });
  }
  answers = [enterNewCode];
  await client.api.get('api/v1/settings');
  expect(screens).toMatchObject([{ mfaType: 'sms', showRecovery: false }]);
  expect(sandbox.requests.at(-1)?.headers).toMatchObject({
    'x-velms-2fa-code': '123456',
    'x-velms-sms-2fa-key': 'second',
  });
});

describe('a code by e-mail', () => {
  beforeEach(async () => {
    await client.auth.login('linus', PASSWORD);
    sandbox.state.members.lookUp('linus')!.email_confirmed = false;
  });

  test('can be sent anew while it is asked for', async () => {
    answers = [enterNewCode];
    await client.api.post(CONFIRM);
    expect(screens).toMatchObject([{ mfaType: 'email', showRecovery: false }]);
    const sent = sandbox.requests.filter(({ path }) => path === CONFIRM);
    // The first entry is the original request, the second asks for a new code, and the third
    // carries the code that was entered.
    expect(sent.map(({ headers }) => headers['x-velms-2fa-code'])).toEqual([
      undefined,
      undefined,
      '123456',
    ]);
  });

  test('is left to a caller that asks for it itself', async () => {
    const { api } = client;
    const confirm = async (headers?: Record<string, string>) => {
      try {
        return await api.setTwoFactorHandlingEnabled(false).rawPost(CONFIRM, {}, headers);
      } finally {
        // Runs after a failure too, so that a refused confirmation does not leave the handling
        // switched off.
        api.setTwoFactorHandlingEnabled(true);
      }
    };
    // A TwoFactorError carries the e-mail key as its message, so a refused confirmation yields the
    // key that must go back with the code.
    const keyOf = (request: Promise<unknown>) =>
      request.then(
        () => 'confirmed',
        (failure: Error) => failure.message,
      );
    const key = await keyOf(confirm());
    const answer = (code: string) =>
      keyOf(confirm({ 'X-VELMS-2FA-CODE': code, 'X-VELMS-EMAIL-2FA-KEY': key }));

    expect(key).toMatch(/\w+/);
    // The key outlasts a wrong code: it is read from the reply or else from the request's own
    // header, so the next try can use it again.
    expect(await answer('000000')).toBe(key);
    expect(await answer('123456')).toBe('confirmed');
    expect(screens).toEqual([]);
  });
});
