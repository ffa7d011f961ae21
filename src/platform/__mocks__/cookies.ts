/** What a sign-in in a web view has left behind; tests set it. */
export const webViewCookies: Record<string, string> = {};

export const getWebViewCookie = async (_url: string, name: string) => webViewCookies[name];
export const setCookie = async () => {};
export const clearCookie = async () => {};
export const clearAllCookies = async () => {
  const wereThere = Object.keys(webViewCookies).length > 0;
  Object.keys(webViewCookies).forEach((name) => delete webViewCookies[name]);
  return wereThere;
};
