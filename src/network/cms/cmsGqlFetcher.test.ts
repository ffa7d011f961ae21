/*
 * Checks that cmsGqlFetcher goes by the body and not by the status: data under a 500 still counts,
 * and the first error listed wins over data beside it.
 */
import { sandboxFor } from '../../../testing/sandboxFor';
import { cmsGqlFetcher } from './cmsGqlFetcher';

const sandbox = sandboxFor('ada');

test.each([
  [500, { data: { page: 1 } }, { page: 1 }],
  [200, { data: { page: 1 }, errors: [{ message: 'Broken' }, { message: 'Other' }] }, 'Broken'],
])('status %d with %j gives %j', async (status, body, expected) => {
  sandbox.faults.add({ path: 'graphql', status, body, times: 1 });
  const result = cmsGqlFetcher('query Page { page }')().catch(({ message }: Error) => message);
  await expect(result).resolves.toEqual(expected);
});
