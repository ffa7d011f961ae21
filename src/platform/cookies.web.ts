/** A page only reaches the cookies of its own host; those of the network's host are the browser's. */
const readCookies = () =>
  document.cookie
    .split('; ')
    .filter(Boolean)
    .map((pair) => pair.split(/=(.*)/s) as [name: string, value?: string]);

const write = (name: string, rest: string) => {
  document.cookie = `${name}=${rest}; path=/`;
};

export async function getWebViewCookie(_url: string, name: string): Promise<string | undefined> {
  return readCookies().find(([each]) => each === name)?.[1];
}

export async function setCookie(_url: string, name: string, value: string): Promise<void> {
  write(name, value);
}

export async function clearCookie(_url: string, name: string): Promise<void> {
  write(name, '; max-age=0');
}

export async function clearAllCookies(): Promise<boolean> {
  const cookies = readCookies();
  cookies.forEach(([name]) => write(name, '; max-age=0'));
  return cookies.length > 0;
}
