import { domain } from './domain';

test.each([
  ['https://ada:secret@www.bank.example:8080/accounts?all#top', 'bank.example'],
  ['HTTP://WWW.bank.example/accounts', 'bank.example'],
  ['bank.example?page=1', 'bank.example'],
  ['https://old.www.bank.example/', 'bank.example'],
  // What follows an "@" in the path is not where the link leads.
  ['https://evil.example/@bank.example', 'evil.example'],
  ['https://evil.example\\@bank.example', 'evil.example'],
  ['https://evil.example#@bank.example', 'evil.example'],
  // Of several, the last one ends the password.
  ['https://me@bank.example:pass@evil.example/', 'evil.example'],
  ['/accounts/all', '/accounts/all'],
  ['', ''],
])('the host of "%s" is "%s"', (url, host) => expect(domain(url)).toBe(host));
