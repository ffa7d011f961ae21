import type { ApiService } from '../rest/ApiService';

export class TwoFactorAuthenticationService {
  constructor(private readonly api: ApiService) {}

  /** Switches the codes by SMS off. */
  remove(password: string): Promise<unknown> {
    return this.api.post('api/v1/twofactor/remove', { password });
  }
}
