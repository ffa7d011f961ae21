/*
 * Builds three option lists directly, without rendering, for a build that is both a tenant's and
 * from a store. The navigation double knows whatever route it is asked for, so entries are missing
 * only because of the build's constants.
 */
import '@/registerServices';
import { AccountScreenOptions, BillingScreenOptions, OtherScreenOptions } from './optionLists';

jest.mock('@/foundation/config/constants', () => ({
  ...jest.requireActual('@/foundation/config/constants'),
  IS_TENANT: true,
  IS_FROM_STORE: true,
}));

test('a tenant build of a store offers only what it has', () => {
  const dispatch = jest.fn();
  const getState = () => ({ routeNames: { includes: () => true } });
  const navigation = { dispatch, getState, getParent: () => undefined } as never;
  const [account, billing, other] = [
    AccountScreenOptions,
    BillingScreenOptions,
    OtherScreenOptions,
  ].map((build) => build(navigation).filter((option) => option !== null));
  // Twelve slots less the NSFW and boost entries, which are null for a tenant; the heading counts
  // as one of the ten.
  expect(account).toHaveLength(10);
  account?.find(({ title }) => title === 'Notifications')?.onPress?.();
  expect(dispatch).toHaveBeenCalledWith(
    expect.objectContaining({
      payload: expect.objectContaining({ name: 'PushNotificationsSettings' }),
    }),
  );
  // Payment methods and recurring payments are left out in a store build.
  expect(billing?.map(({ title }) => title)).toEqual(['Supervelm']);
  // Whether or not the member has a plan.
  expect(other?.map(({ title }) => title)).toContain('RSS Sync');
});
