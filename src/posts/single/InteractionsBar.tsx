/*
 * Shows the votes, revelms and quotes of a post as a row of small labels, each of which can open a
 * list. The counts are read from the observed model during render, so a vote cast elsewhere on the
 * screen shows here at once. What a press does is left to the parent, which passes one handler for
 * each kind.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { PressableScale } from '@/kit/buttons/PressableScale';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { toCount } from '@/models/entities/toCount';

import { Counter } from '../actions/Counter';

const styles = themedStyleSheet({
  bar: [
    'bgPrimaryBackground',
    'borderTopHair',
    'bcolorPrimaryBorder',
    { flexWrap: 'wrap', columnGap: 14, rowGap: 4 },
  ],
  count: ['colorPrimaryText', 'fontMedium'],
  label: ['colorSecondaryText', 'fontM'],
});

/** Makes a line of small text easy to hit, in points. */
const HIT_SLOP = { top: 12, bottom: 12, left: 6, right: 6 };

type PressHandler = () => void;

/**
 * A count without a handler is still shown, but can't be pressed.
 */
export interface InteractionsBarProps {
  entity: ActivityModel;
  onShowUpVotesPress?: PressHandler;
  onShowDownVotesPress?: PressHandler;
  onShowRevelmsPress?: PressHandler;
  onShowQuotesPress?: PressHandler;
}

/** How many have voted for a post, or passed it on. Each count leads to who they are. */
export const InteractionsBar = observer(function InteractionsBar({
  entity,
  onShowUpVotesPress,
  onShowDownVotesPress,
  onShowRevelmsPress,
  onShowQuotesPress,
}: InteractionsBarProps) {
  // One guard serves all the counts, with the handler passed at the time of the press. Two quick
  // taps thus open one list, not the same list twice.
  const open = useSingleTap((onPress?: PressHandler) => onPress?.());
  // The order here is the order on the bar. `as const` keeps the names as literals, from which the
  // translation keys are put together, and each entry as a tuple.
  const entries = [
    ['upVotes', entity['thumbs:up:count'], onShowUpVotesPress],
    ['downVotes', entity['thumbs:down:count'], onShowDownVotesPress],
    ['revelms', entity.revelms, onShowRevelmsPress],
    ['quotes', entity.quotes, onShowQuotesPress],
  ] as const;
  return (
    <Row
      align="centerStart"
      containerStyle={styles.bar}
      horizontal="L"
      spacingType="padding"
      vertical="M"
    >
      {entries.map(([name, value, onPress]) => {
        // The value may be a number or a string: '1500' becomes 1500, which the counter writes as
        // 1.5k, while the label takes the plain number to choose between singular and plural. Zero
        // or less leaves the entry out.
        const count = toCount(value);
        if (count <= 0) return null;
        return (
          <PressableScale
            key={name}
            disabled={!onPress}
            hitSlop={HIT_SLOP}
            onPress={() => open(onPress)}
          >
            <MText style={styles.label}>
              <Counter count={count} style={styles.count} />
              {` ${serviceLocator.i18n.t(`interactions.${name}`, { count })}`}
            </MText>
          </PressableScale>
        );
      })}
    </Row>
  );
});
