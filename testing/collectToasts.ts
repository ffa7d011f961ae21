import { registerToast } from '@/foundation/toasts/showNotification';

/** The texts of the toasts that each test of a file shows. */
export function collectToasts(): string[] {
  const toasts: string[] = [];
  registerToast(({ message }) => toasts.push(message));
  beforeEach(() => {
    toasts.length = 0;
  });
  return toasts;
}
