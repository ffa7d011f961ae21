import type { AxiosResponse } from 'axios';

import type { FailureBody } from './checkResponse';

export type Headers = Record<string, string>;

/** A request with all that is needed to send it again. */
export interface ApiRequest {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  url: string;
  data?: object | string;
  /** What the caller adds to the headers that every request has. */
  headers: Headers;
  signal: AbortSignal;
  /** Whether the user may be asked for a verification code. */
  asksForCode: boolean;
  /** The verification code that it carries, and the keys that the server sent with the demand for one. */
  twoFactor?: { code: string; smsKey: string; emailKey: string };
  /** It has been sent again with new tokens, which happens only once. */
  isResend?: boolean;
}

export type FailedResponse = AxiosResponse<FailureBody | undefined>;
