import { capitalize } from '@/kit/controls/capitalize';
import type { EntityRecord } from '@/models/entities/records';
import type { RecurringPayment } from '@/models/services/PaymentService';
import { token } from '@/models/services/token';
import { toPlainText } from '@/wallet/shared/toPlainText';

/** What is paid, to whom and how much. */
export function describePayment(payment: RecurringPayment): string {
  const username = getUsername(payment.entity);
  return `${capitalize(payment.plan_id)} @${username} ${describeAmount(payment)}`;
}

function describeAmount({ payment_method: method, amount }: RecurringPayment): string {
  switch (method) {
    case 'money':
    case 'usd':
      // Money is counted in cents: 250 becomes 2.5.
      return `${toPlainText(Number(amount) / 100)} USD`;
    case 'tokens':
      return `${toPlainText(token(amount))} Tokens`;
    case 'points':
      return `${toPlainText(Number(amount))} Points`;
    default:
      // An unknown method has no unit to name, so the amount is not shown.
      return '0 ';
  }
}

/** A payment may be for something that a channel owns. */
function getUsername(entity?: EntityRecord): string {
  // A user is paid directly; for anything else, such as a group, the name is its owner's. Without
  // either it is empty.
  const owner = entity?.type === 'user' ? entity : (entity?.ownerObj as EntityRecord | undefined);
  return String(owner?.username ?? '');
}
