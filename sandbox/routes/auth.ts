/*
 * Handles login, tokens, the second factor, captchas, registration, password reset and email
 * confirmation. Bodies are parsed with zod first, so a malformed one throws before anything
 * changes. Members are changed in place on the shared state, while pending captchas and email
 * challenges live in memory, one set for each call of addAuthRoutes. Some routes need an earlier
 * one: registering takes a token from the captcha route, and confirming an email takes the key
 * from its own first refusal.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { z } from 'zod';

import { DetailedRefusal } from '../access';
import type { Member } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from '../state/Refusal';
import type { Tokens } from '../tokens';

/** Nobody reads mail or pictures here, so what they would say is known. */
export const MAILED_CODE = '123456';
/**
 * drawCaptcha draws this text and registration compares the answer with it, so the two can't drift
 * apart.
 */
export const CAPTCHA_TEXT = 'velms';
/** What every authenticator app shows. */
const TOTP_CODE = '123456';

const CODE_REQUIRED = 'Velms::Core::Security::TwoFactor::TwoFactorRequiredException';
const CODE_INVALID = 'Velms::Core::Security::TwoFactor::TwoFactorInvalidCodeException';

const text = z.string().min(1);
/**
 * At least eight characters with a small letter, a capital, a digit and a character that is
 * neither letter nor digit. A space would pass as the latter, but the last pattern refuses all
 * whitespace.
 */
export const passwordRule = z
  .string()
  .min(8)
  .regex(/[a-z]/)
  .regex(/[A-Z]/)
  .regex(/\d/)
  .regex(/[^a-z\d]/i)
  .regex(/^\S*$/);

/**
 * The value of grant_type decides which fields are required, and the strict objects refuse extra
 * ones.
 */
const grantRequest = z.discriminatedUnion('grant_type', [
  z.strictObject({
    grant_type: z.literal('password'),
    client_id: text,
    username: text,
    password: text,
  }),
  z.strictObject({ grant_type: z.literal('refresh_token'), client_id: text, refresh_token: text }),
]);

export function addAuthRoutes(app: FastifyInstance, state: SandboxState, tokens: Tokens): void {
  const open = { config: { access: 'none' } } as const;
  /** Who waits for a code, by the key that came with the challenge. */
  const mailed = new Map<string, Member>();
  // Tokens of captchas that were handed out and not answered yet.
  const captchas = new Set<string>();

  app.post('/api/v3/oauth/token', open, (request, reply) => {
    const grant = grantRequest.parse(request.body);
    if (grant.client_id !== 'mobile') return refuseGrant(reply, 'invalid_client');
    if (grant.grant_type === 'refresh_token') {
      return tokens.refresh(grant.refresh_token) ?? refuseGrant(reply, 'invalid_grant');
    }
    const member = state.members.lookUp(grant.username);
    // An unknown name, a wrong password and a ban all get the same answer.
    if (!member || member.password !== grant.password || member.banned) {
      return refuseGrant(reply, 'invalid_grant');
    }
    // Comes after the password check, so a code is asked for only once the password is right. It
    // throws if the code is missing or wrong, and then no token is issued.
    if (member.totp) checkCode(request, member.totp.code);
    reply.header('set-cookie', `velms_pseudoid=${randomUUID()}; path=/; samesite=lax`);
    return tokens.issue(member.guid);
  });

  app.post('/api/v3/oauth/revoke', (request) => {
    tokens.revoke(request.headers.authorization?.replace('Bearer ', '') ?? '');
    return {};
  });

  app.get('/api/v3/security/totp/new', () => ({ secret: 'JBSWY3DPEHPK3PXPKRSXG5CTMVRXEZLU' }));

  app.post('/api/v3/security/totp/new', ({ viewer, body }) => {
    const { code } = z.strictObject({ code: text, secret: text }).parse(body);
    if (code !== TOTP_CODE) throw new Refusal(400, 'Invalid code');
    const recovery_code = randomUUID();
    // Later logins and the removal of the factor compare with the code stored here.
    viewer.totp = { code, recovery_code };
    return { recovery_code };
  });

  app.delete('/api/v3/security/totp', ({ viewer, body }) => {
    const { code } = z.strictObject({ code: text }).parse(body);
    // Without a second factor the left side is undefined, so this refuses as well.
    if (viewer.totp?.code !== code) throw new Refusal(400, 'Invalid code');
    viewer.totp = null;
    return {};
  });

  /** A recovery code switches the second factor off. */
  app.post('/api/v3/security/totp/recovery', open, (request) => {
    const sent = z
      .strictObject({ username: text, password: text, recovery_code: text })
      .parse(request.body);
    const member = state.members.lookUp(sent.username);
    const matches =
      member?.password === sent.password && member.totp?.recovery_code === sent.recovery_code;
    // Clearing totp also removes the recovery code, so it works once. A mismatch isn't an error:
    // the answer is matches: false.
    if (member && matches) member.totp = null;
    return { matches };
  });

  app.get('/api/v2/captcha', open, () => {
    const jwt_token = randomUUID();
    captchas.add(jwt_token);
    return { base64_image: drawCaptcha(), jwt_token };
  });

  app.get('/api/v3/register/validate', open, (request) => {
    const { username } = z.object({ username: text }).parse(request.query);
    return { valid: !state.members.lookUp(username) };
  });

  app.post('/api/v1/register', open, (request) => {
    const sent = z
      .strictObject({
        username: text,
        email: z.email(),
        password: passwordRule,
        exclusive_promotions: z.boolean(),
        captcha: text,
      })
      .parse(request.body);
    // The captcha field is a string that holds JSON. Broken JSON and missing fields both leave
    // answer undefined and end in the same refusal.
    const answer = z
      .object({ jwtToken: text, clientText: text })
      .safeParse(readJson(sent.captcha)).data;
    // The delete comes before the text is compared, so a wrong answer uses up the token too and a
    // new captcha is needed. It returns false for a token that is unknown or already used.
    if (!answer || !captchas.delete(answer.jwtToken) || answer.clientText !== CAPTCHA_TEXT) {
      throw new Refusal(400, 'Captcha failed');
    }
    const { guid } = state.members.register(sent);
    return { guid };
  });

  app.post('/api/v1/forgotpassword/request', open, (request) => {
    const { username } = z.strictObject({ username: text }).parse(request.body);
    if (!state.members.lookUp(username)) throw new Refusal(404, 'The user could not be found');
    return {};
  });

  app.post('/api/v1/forgotpassword/reset', open, (request) => {
    const sent = z
      .strictObject({ username: text, code: text, password: passwordRule })
      .parse(request.body);
    const member = state.members.lookUp(sent.username);
    if (!member || sent.code !== MAILED_CODE) throw new Refusal(403, 'Invalid reset code');
    member.password = sent.password;
    // After a reset the tokens issued under the old password are revoked.
    tokens.revokeAll(member.guid);
    return {};
  });

  /** Without a code it sends one. */
  app.post('/api/v3/email/confirm', (request) => {
    const { viewer } = request;
    if (viewer.email_confirmed) return {};
    const key = String(request.headers['x-velms-email-2fa-key']);
    // Compares member objects by identity. A missing or unknown key, or one given to another
    // member, starts a new challenge, whose key the client sends back with the code.
    if (mailed.get(key) !== viewer) {
      const newKey = randomUUID();
      mailed.set(newKey, viewer);
      throw challenge(CODE_REQUIRED, { 'x-velms-email-2fa-key': newKey });
    }
    // Throws on a wrong code before the key is deleted, so the client can try again with the same
    // key.
    checkCode(request, MAILED_CODE);
    mailed.delete(key);
    viewer.email_confirmed = true;
    return {};
  });
}

/**
 * Missing and wrong codes get different error ids, so a client can tell when to ask for a code and
 * when to report a mistake.
 */
function checkCode(request: FastifyRequest, expected: string): void {
  const code = request.headers['x-velms-2fa-code'];
  if (!code) throw challenge(CODE_REQUIRED);
  if (code !== expected) throw challenge(CODE_INVALID);
}

function challenge(errorId: string, headers: Record<string, string> = {}): DetailedRefusal {
  const message = errorId === CODE_REQUIRED ? 'Two-factor required' : 'Invalid code';
  return new DetailedRefusal(403, message, { errorId }, headers);
}

/** The token endpoint has an error form of its own. */
function refuseGrant(reply: FastifyReply, error: 'invalid_grant' | 'invalid_client'): FastifyReply {
  // Returns the reply it has sent, so that a handler can return it in turn.
  return reply.code(401).send({ error, message: 'The credentials were refused' });
}

function readJson(json: string): unknown {
  try {
    return JSON.parse(json);
  } catch {
    return undefined;
  }
}

function drawCaptcha(): string {
  // The tilt repeats every three letters: -12, 0 and 12 degrees. Letters stand 44 apart from x =
  // 25, which puts the fifth at 201 in a picture 250 wide; a longer text would need more width.
  const letters = [...CAPTCHA_TEXT].map(
    (letter, index) =>
      `<text x="${25 + index * 44}" y="65" transform="rotate(${(index % 3) * 12 - 12} ${40 + index * 44} 55)">${letter}</text>`,
  );
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="250" height="100"><rect width="250" height="100" fill="#e8eef4"/><path d="M0 70Q80 10 130 60T250 30" fill="none" stroke="#8aa" stroke-width="3"/><g font-family="monospace" font-size="46" fill="#235">${letters.join('')}</g></svg>`;
  return `data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}`;
}
