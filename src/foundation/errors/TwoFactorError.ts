/** The server asks for a verification code at a moment when none can be asked of the user. */
export class TwoFactorError extends Error {
  override name = 'TwoFactorError';
}
