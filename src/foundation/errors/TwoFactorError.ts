/** The server asks for a verification code at a moment when none can be asked of the user. */
export class TwoFactorError extends Error {
  override name = 'TwoFactorError';

  /** The keys belong to the code that the server has just sent, by e-mail or by SMS. */
  constructor(
    emailKey: string,
    readonly smsKey = '',
  ) {
    super(emailKey);
  }
}
