/*
 * Turns the server's demand for a code into a question to the user and a second sending of the
 * request. answerTwoFactorChallenge works out the keys and the kind of code, opens the screen and
 * waits for one of its callbacks; twoFactorHeaders writes the answer into headers. After a
 * refusal, request.twoFactor carries the old code and keys into the next round. A request that may
 * not ask, or comes while the screen is open, fails with a TwoFactorError that holds the keys.
 */
import type { AxiosResponse } from 'axios';

import { TwoFactorError } from '@/foundation/errors/TwoFactorError';
import { UserError } from '@/foundation/errors/UserError';
import type { I18nService } from '@/foundation/i18n/I18nService';
import type { NavigationService } from '@/foundation/navigation/NavigationService';
import type { ApiRequest, FailedResponse, Headers } from './ApiRequest';

/** The server wants a verification code for the request. */
export const TWO_FACTOR_ERROR = 'Velms::Core::Security::TwoFactor::TwoFactorRequiredException';
/** The code that came with the request was wrong. */
export const TWO_FACTOR_INVALID = 'Velms::Core::Security::TwoFactor::TwoFactorInvalidCodeException';

const CODE = 'X-VELMS-2FA-CODE';
const SMS_KEY = 'X-VELMS-SMS-2FA-KEY';
const EMAIL_KEY = 'X-VELMS-EMAIL-2FA-KEY';

const SCREEN = 'TwoFactorConfirmation';
const CODE_LENGTH = 6;

interface Surroundings {
  navigation: Pick<NavigationService, 'getCurrentState' | 'navigate'>;
  i18n: Pick<I18nService, 't'>;
  send(request: ApiRequest): Promise<AxiosResponse>;
  /** Whether the recovery code belongs to the account; it then switches the second factor off. */
  recover(signIn: { username: string; password: string }, code: string): Promise<boolean>;
}

export function isTwoFactorChallenge({ data }: FailedResponse): boolean {
  return data?.errorId === TWO_FACTOR_ERROR || data?.errorId === TWO_FACTOR_INVALID;
}

/**
 * The code's header is written whenever there is an answer, but an empty key leaves its header
 * out.
 */
export function twoFactorHeaders({ twoFactor }: ApiRequest): Headers {
  if (!twoFactor) return {};
  const { code, smsKey, emailKey } = twoFactor;
  return {
    [CODE]: code,
    ...(smsKey && { [SMS_KEY]: smsKey }),
    ...(emailKey && { [EMAIL_KEY]: emailKey }),
  };
}

/** Asks the user for the code that the server wants, and sends the request again with it. */
export async function answerTwoFactorChallenge(
  response: FailedResponse,
  request: ApiRequest,
  { navigation, i18n, send, recover }: Surroundings,
): Promise<AxiosResponse> {
  // Only a wrong code counts as refused; a plain demand for a code starts afresh with the keys of
  // the response.
  const refused = response.data?.errorId === TWO_FACTOR_INVALID ? request.twoFactor : undefined;
  // After a refusal the old keys stand even when empty, as ?? passes over null and undefined only.
  // A round for an authenticator, with two empty keys, thus stays one.
  let smsKey = refused?.smsKey ?? readHeader(response, SMS_KEY);
  let emailKey =
    refused?.emailKey ?? (readHeader(response, EMAIL_KEY) || request.headers[EMAIL_KEY] || '');

  // The request for a new code ends here while the screen is open, and its error takes the new
  // keys back to askForNewCode.
  if (!request.asksForCode || navigation.getCurrentState()?.name === SCREEN) {
    throw new TwoFactorError(emailKey, smsKey);
  }

  // A key by SMS outranks one by e-mail, and no key at all means an authenticator.
  const mfaType = smsKey ? 'sms' : emailKey ? 'email' : 'totp';
  const signIn = mfaType === 'totp' ? readSignIn(request) : undefined;
  const withoutCode = { ...request, twoFactor: undefined };

  const askForNewCode = async () => {
    try {
      return await send(withoutCode);
    } catch (failure) {
      // The new code comes with a new key.
      if (failure instanceof TwoFactorError) {
        emailKey = failure.message || emailKey;
        smsKey = failure.smsKey || smsKey;
      }
      // Thrown on so that the screen's onConfirm fails, while the promise below stays open for the
      // code still to be entered.
      throw failure;
    }
  };

  const code = await orCanceled(
    new Promise<string>((resolve, reject) => {
      navigation.navigate(SCREEN, {
        // Only a code that is not empty settles the promise; an empty one asks for another code.
        onConfirm: async (entered: string) => (entered ? resolve(entered) : askForNewCode()),
        onCancel: reject,
        mfaType,
        oldCode: refused?.code ?? '',
        showRecovery: signIn?.username ?? false,
      });
    }),
  );
  // The length tells the two kinds apart: 123456 goes out as a code, while "lifeline" with its 8
  // characters is a recovery code, provided the request held a name and password.
  if (!signIn || code.length <= CODE_LENGTH) {
    return send({ ...request, twoFactor: { code, smsKey, emailKey } });
  }
  const isRecovered = await orCanceled(recover(signIn, code));
  if (!isRecovered) throw new UserError(i18n.t('auth.recoveryFail'));
  return send(withoutCode);
}

function orCanceled<Result>(answer: Promise<Result>): Promise<Result> {
  return answer.catch(() => {
    throw new UserError('Canceled');
  });
}

function readHeader({ headers }: FailedResponse, name: string): string {
  return String(headers[name.toLowerCase()] ?? '');
}

/** Only who signs in with a password may use a recovery code instead. */
function readSignIn({ data }: ApiRequest): { username: string; password: string } | undefined {
  // Object() makes an empty object of null or undefined, which could not be destructured.
  const { username, password } = Object(data) as Record<string, unknown>;
  return typeof username === 'string' && typeof password === 'string' && username && password
    ? { username, password }
    : undefined;
}
