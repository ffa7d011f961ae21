/**
 * Passes the app's requests on to the sandbox through Node's `fetch`, and reports each answer to
 * the app in three events whose order matters: response, data, completion.
 */
type TellApp = (event: string, message: unknown[]) => void;

export type SendRequest = (
  id: number,
  method: string,
  address: string,
  headers: HeadersInit,
  body?: string,
) => Promise<void>;

/** Leads every request to the one server, whatever host its address names. */
export function createNetwork(serverUrl: string, tellApp: TellApp): SendRequest {
  return async (id, method, address, headers, body) => {
    // Path and query survive, so `/api/v3/x?limit=2` of any host is asked of `serverUrl`.
    const { pathname, search } = new URL(address);
    const answer = await fetch(new URL(pathname + search, serverUrl), { method, headers, body });
    const text = await answer.text();
    const answerHeaders = Object.fromEntries(answer.headers);
    tellApp('didReceiveNetworkResponse', [id, answer.status, answerHeaders, address]);
    tellApp('didReceiveNetworkData', [id, text]);
    tellApp('didCompleteNetworkResponse', [id, null, false]);
  };
}
