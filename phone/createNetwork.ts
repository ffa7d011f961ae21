type TellApp = (event: string, message: unknown[]) => void;

/** Leads every request to the one server, whatever host its address names. */
export function createNetwork(serverUrl: string, tellApp: TellApp) {
  return {
    async sendRequest(
      method: string,
      address: string,
      id: number,
      headers: [string, string][],
      { string: body }: { string?: string },
    ) {
      const { pathname, search } = new URL(address);
      const answer = await fetch(new URL(pathname + search, serverUrl), { method, headers, body });
      const text = await answer.text();
      const answerHeaders = Object.fromEntries(answer.headers);
      tellApp('didReceiveNetworkResponse', [id, answer.status, answerHeaders, address]);
      tellApp('didReceiveNetworkData', [id, text]);
      tellApp('didCompleteNetworkResponse', [id, null, false]);
    },
  };
}
