/*
 * Records which HTTP methods reach a fake api: hiding boosts is a PUT and showing them a DELETE,
 * in that order, while a member without Zuro causes no request at all.
 */
import type { ApiService } from '../rest/ApiService';
import type { SessionService } from '../sessions/SessionService';
import { SettingsApiService } from './SettingsApiService';

test.each([
  [true, [['put'], ['delete']]],
  [false, []],
])('boosts are switched off and on for a member whose Zuro is %s', async (zuro, expected) => {
  const sent: unknown[] = [];
  const answer = (method: string) => async () => void sent.push([method]);
  const settings = new SettingsApiService(
    { put: answer('put'), delete: answer('delete') } as never as ApiService,
    { getUser: () => ({ zuro }) } as never as SessionService,
  );
  await settings.hideBoosts();
  await settings.showBoosts();
  expect(sent).toEqual(expected);
});
