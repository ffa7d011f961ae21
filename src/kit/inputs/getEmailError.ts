import validator from './ValidatorService';

/**
 * What to tell the member about an address as it was typed. Keyboards begin it with a capital and end it
 * with a space.
 */
export function getEmailError(typed: string): string | undefined {
  return validator.emailMessage(typed.trim().toLowerCase()) ?? undefined;
}
