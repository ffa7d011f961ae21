/*
 * Shows a row of small badges for a channel, each of which explains itself when pressed.
 * `getBadges` turns the channel into plain descriptions in a fixed order, and the component wraps
 * an icon for each in a `BadgeTooltip`. It is called while the observer renders, so changes to
 * observable fields that it reads bring a new row.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UNIT } from '@/foundation/styles/tokens';
import { IconNext, type IconNextProps } from '@/kit/icons/IconNext';
import { Row, type RowProps } from '@/kit/layout/Row';
import type { UserModel } from '@/models/entities/UserModel';

import { BadgeTooltip } from './BadgeTooltip';

const styles = StyleSheet.create({ row: { gap: 2 * UNIT.XXXS, paddingHorizontal: UNIT.XXXS } });

/**
 * `name` is also the React key, so no two badges of a channel may share one.
 */
interface Badge extends Pick<IconNextProps, 'name' | 'color'> {
  label: string;
  /** The colour value behind the label. */
  background: string;
}

/**
 * Row props are spread after the defaults, so a `containerStyle` from the caller replaces the
 * row's gap and padding.
 */
export interface ChannelBadgesProps extends RowProps {
  channel: UserModel;
}

/** What a channel is known for, beside its name. */
export const ChannelBadges = observer(function ChannelBadges({
  channel,
  ...rowProps
}: ChannelBadgesProps) {
  const badges = getBadges(channel);
  if (!badges.length) return null;
  return (
    <Row align="centerStart" containerStyle={styles.row} {...rowProps}>
      {badges.map(({ name, color, label, background }) => (
        <BadgeTooltip key={name} color={background} label={label}>
          <IconNext active color={color} name={name} size="tiny" />
        </BadgeTooltip>
      ))}
    </Row>
  );
});

function getBadges(channel: UserModel): Badge[] {
  const { i18n, styles: theme } = serviceLocator;
  const link = theme.getColor('Link');
  const badges: Badge[] = [];
  if (channel.source === 'activitypub') {
    const network = channel.username.split('@')[1] || 'External';
    badges.push({ name: 'globe', label: `${network} profile`, background: link });
  }
  if (channel.zuro) {
    const label = i18n.t('channel.badge.zuro');
    badges.push({ name: 'zuro-circle-outline', label, background: link });
  }
  // Ends the list early for a tenant: the badges above still show, those for verified channels and
  // founders do not.
  if (IS_TENANT) return badges;
  if (channel.verified) {
    badges.push({
      name: 'verified',
      color: channel.isAdmin() ? 'Green' : undefined,
      label: i18n.t('channel.badge.verified'),
      background: theme.getColor('SuccessBackground'),
    });
  }
  if (channel.founder) {
    badges.push({ name: 'founder', label: i18n.t('channel.badge.founder'), background: link });
  }
  return badges;
}
