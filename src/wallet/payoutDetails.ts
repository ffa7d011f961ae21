import { omit } from 'es-toolkit/object/omit';

/** An amount in cents. */
interface Cents {
  amount: number;
}

/** A payment processor's record of where a member's dollars go. */
export interface PayoutAccount {
  id?: string;
  verified?: boolean;
  totalBalance?: Cents;
  pendingBalance?: Cents;
  bankAccount?: object | null;
}

/** What is known of the member's payout account, and what its forms are filled with. */
export const createPayoutDetails = () => ({
  /** Whether it is known if there is an account. */
  loaded: false,
  hasAccount: false,
  hasBank: false,
  /** In dollars, as the next. */
  pendingBalanceSplit: 0,
  totalPaidOutSplit: 0,
  verified: false,
  accountNumber: '',
  bankAccount: null as object | null,
  city: '',
  country: 'US',
  firstName: '',
  lastName: '',
  postCode: '',
  routingNumber: null as string | null,
  ssn: null as string | null,
  state: '',
  street: '',
  dob: '',
  phoneNumber: '',
  personalIdNumber: '',
});

export type PayoutDetails = ReturnType<typeof createPayoutDetails>;

/** Are known to the form that they are typed into, and to no store that outlives it. */
const SECRETS = ['ssn', 'personalIdNumber', 'accountNumber', 'routingNumber'];

/** What an account tells about itself; all that it leaves out stays as it was. */
export function readPayoutAccount(account: PayoutAccount): Partial<PayoutDetails> {
  const { totalBalance: total, pendingBalance: pending, bankAccount } = account;
  return {
    ...omit(account, SECRETS as never[]),
    hasAccount: true,
    verified: Boolean(account.verified),
    ...(total &&
      pending && {
        pendingBalanceSplit: pending.amount / 100,
        totalPaidOutSplit: (total.amount - pending.amount) / 100,
      }),
    ...(bankAccount && { hasBank: true }),
  };
}
