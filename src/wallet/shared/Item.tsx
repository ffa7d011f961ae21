/*
 * Draws one row of a ledger: an icon or the other member's avatar, a text, the time, the direction
 * and the amount. The row's `superType` picks both the icon and the text. For boosts, withdrawals
 * and payments between members, the text is built on a label that looks at the contract first and
 * can so tell off-chain movements from on-chain ones.
 */
import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { Avatar } from '@/kit/avatar/Avatar';
import type { IconName } from '@/kit/icons/ICON_MAP';
import { Column } from '@/kit/layout/Column';
import { capitalizeFirst } from '@/kit/layout/capitalizeFirst';
import { Row } from '@/kit/layout/Row';
import { Link } from '@/kit/text/Link';
import { B1, B2 } from '@/kit/typography/texts';
import { AvatarIcon } from './AvatarIcon';
import { DeltaIcon } from './DeltaIcon';
import type { LedgerRow } from './ledger';
import { toPlainText } from './toPlainText';

interface ItemProps {
  entity: LedgerRow;
  navigation: AppNavigation;
  /** "tokens", or what else the ledger is kept in. */
  currency: string;
}

/** A movement of a ledger. */
export function Item({ entity, navigation, currency }: ItemProps) {
  const { amount, delta, displayTime, otherUser, superType } = entity;
  // Null and undefined mean different things here. Null leaves the place to the other member's
  // avatar and link, while undefined, for a kind missing from the table, falls back to the arrow.
  const icon = ICONS[superType];
  return (
    <Row align="centerStart" testID="movement" vertical="M">
      {icon !== null && <AvatarIcon name={icon ?? 'arrow-right'} />}
      {icon === null && otherUser && (
        <Avatar recyclingKey={otherUser.username} right="M" size="tiny" source={otherUser.avatar} />
      )}
      <Column flex right="S">
        <B1>
          {getText(entity, currency)}
          {icon === null && otherUser && (
            <Link
              decoration={false}
              onPress={() => navigation.push('Channel', { username: otherUser.username })}
            >
              @{otherUser.username}
            </Link>
          )}
        </B1>
        {displayTime ? (
          <B2 color="secondary" top="XXS">
            {displayTime}
          </B2>
        ) : null}
      </Column>
      <DeltaIcon delta={delta} />
      <B1 font="bold">{toPlainText(amount)}</B1>
    </Row>
  );
}

/** None for what passes between members: there, the other one shows. */
const ICONS: Record<string, IconName | null | undefined> = {
  reward: 'star-outline',
  boost: 'boost',
  purchase: 'cart',
  wire: null,
  supervelm: null,
};

function getText(row: LedgerRow, currency: string): string {
  const { i18n } = serviceLocator;
  const { superType, reward_type, otherUser } = row;
  switch (superType) {
    // A type 'welcome' reads "Welcome Reward"; without a type, the general text names the tenant.
    case 'reward':
      return reward_type
        ? `${capitalizeFirst(reward_type)} Reward`
        : i18n.t('wallet.transactions.velmsReward', { TENANT });
    // The pattern is tied to the end, so a label that does not end in "Boost" stays whole.
    case 'boost':
      // Only an English label can be continued like this.
      return getLabel(row, currency).replace(/Boost$/, 'Boosted Content');
    case 'purchase':
      return i18n.t('purchase');
    case 'withdraw':
      return getLabel(row, currency);
    case 'payout':
    case 'pro_earning':
      return i18n.t('wallet.transactions.payoutsFilter');
    case 'wire':
    case 'supervelm':
      return `${getLabel(row, currency)} ${otherUser ? (otherUser.isSender ? 'from ' : 'to ') : ''}`;
    // Other kinds still get a row, with this general text.
    default:
      return i18n.t('wallet.transactions.transaction');
  }
}

function getLabel({ contract, superType }: LedgerRow, currency: string): string {
  const { i18n } = serviceLocator;
  // The contract wins over the kind: a 'wire' with the contract 'offchain:wire' gets the off-chain
  // label. An empty contract counts as none.
  const kind = contract || superType;
  switch (kind) {
    case 'offchain:wire':
      return i18n.t('wallet.transactions.offchainWire');
    case 'wire':
      // The on-chain wording is for the tokens ledger; with another currency it is plainly "Wire".
      return currency === 'tokens' ? i18n.t('wallet.transactions.onchainWire') : 'Wire';
    case 'offchain:boost':
      return i18n.t('wallet.transactions.offchainBoost');
    case 'boost':
      return i18n.t('wallet.transactions.onchainBoost');
    case 'withdraw':
      return i18n.t('wallet.withdraw.title');
    case 'offchain:supervelm':
    case 'supervelm':
      return i18n.t('wallet.transactions.supervelmOffer');
    // A contract without a label of its own is shown by its name.
    default:
      return capitalizeFirst(kind);
  }
}
