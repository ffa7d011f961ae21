/*
 * Draws one row under a post: views and age as a single text on one side, marks for locked or paid
 * content on the other. In a tenant network the mark comes from LockNetworkTag; elsewhere it is a
 * LockTag, a SupervelmLabel, both or neither. Being an observer, it follows changes in the post's
 * observable fields.
 */
import { observer } from 'mobx-react-lite';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UNIT } from '@/foundation/styles/tokens';
import { abbrev } from '@/kit/controls/abbrev';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { LockNetworkTag } from './LockNetworkTag';
import { LockTag } from './LockTag';
import { SupervelmLabel } from './SupervelmLabel';

/**
 * The text may shrink, so that a long line gives way to the tags beside it.
 */
const styles = themedStyleSheet({
  text: ['colorSecondaryText', 'fontM', { flexShrink: 1 }],
  tags: [{ gap: UNIT.S }],
});

/** Numbers such as "1.2k" would lead an Arabic line off to the right, and its facts would change places. */
const FROM_RIGHT = '\u200F';

export interface ActivityMetricsProps {
  entity: ActivityModel;
  /**
   * Has no effect in a tenant network, where that label is not drawn at all.
   */
  hideSupervelmLabel?: boolean;
}

/** How many have seen a post, how old it is, and what it takes to read it. */
export const ActivityMetrics = observer(function ActivityMetrics({
  entity,
  hideSupervelmLabel,
}: ActivityMetricsProps) {
  const { i18n } = serviceLocator;
  const { impressions } = entity;
  // With 0 impressions this is false, which React draws as nothing, so the line begins with the
  // date and has no stray dot.
  const views = impressions > 0 && `${abbrev(impressions, 1)} ${i18n.t('views').toLowerCase()} · `;
  const lockType = entity.getLockType();
  // Made a real boolean because it can itself end up among the children, where false draws nothing
  // but a 0 would be drawn.
  const hasLabel = Boolean(entity.supervelm) && !hideSupervelmLabel;
  return (
    <Row align="centerBetween" horizontal="L" spacingType="padding" vertical="M">
      <MText style={styles.text}>
        {i18n.locale === 'ar' && FROM_RIGHT}
        {views}
        {i18n.date(Number(entity.time_created) * 1000, 'friendly')}
      </MText>
      {IS_TENANT ? (
        <LockNetworkTag entity={entity} />
      ) : (
        (lockType || hasLabel) && (
          <Row align="centerBoth" containerStyle={styles.tags}>
            {lockType && <LockTag type={lockType} />}
            {hasLabel && <SupervelmLabel />}
          </Row>
        )
      )}
    </Row>
  );
});
