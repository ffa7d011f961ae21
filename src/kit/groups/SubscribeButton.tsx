import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { TranslationKey } from '@/foundation/i18n/TranslationKey';
import { UNIT } from '@/foundation/styles/tokens';
import type { GroupModel } from '@/models/entities/GroupModel';

import { shieldApp } from '../buttons/AppShield';
import { Button } from '../buttons/Button';
import { useBusyTap } from '../buttons/useBusyTap';
import { Row } from '../layout/Row';

const pressableProps = { hitSlop: 10 };

const styles = StyleSheet.create({
  // Beside a long name the answers to an invitation stand one above the other.
  row: { flexWrap: 'wrap', justifyContent: 'flex-end', gap: UNIT.S },
});

interface MembershipStep {
  label: TranslationKey;
  type: 'action' | 'base';
  take: () => Promise<void>;
}

interface SubscribeButtonProps {
  group: GroupModel;
  /** Called when the button has changed what the viewer is to the group. */
  onPress?: () => void;
}

/** Joins or leaves a group, or answers its invitation: whatever is next for the viewer. */
export const SubscribeButton = observer(function SubscribeButton({
  group,
  onPress,
}: SubscribeButtonProps) {
  const { i18n, log } = serviceLocator;
  const step = getNextStep(group);
  // The second of two quick taps would leave the group that the first has joined.
  const { isBusy, press } = useBusyTap(async (take: () => Promise<void>, onDone?: () => void) => {
    // Nor is it meant for the group that may come into the place of this one. What is tapped later is meant.
    if (onDone) shieldApp();
    try {
      await take();
      // The group tells of no failure: it is as it was.
      if (getNextStep(group)?.label !== step?.label) onDone?.();
    } catch (failure) {
      log.exception('Group subscription error', failure);
    }
  }, group);
  if (!step) return null;
  const look = { disabled: isBusy, mode: 'outline', pressableProps, size: 'tiny' } as const;

  return (
    <Row containerStyle={styles.row}>
      <Button {...look} onPress={() => press(step.take, onPress)} type={step.type}>
        {i18n.t(step.label)}
      </Button>
      {group.isInvited && !group.isMember && (
        <Button {...look} onPress={() => press(() => group.declineInvitation())} type="base">
          {i18n.t('reject')}
        </Button>
      )}
    </Row>
  );
});

function getNextStep(group: GroupModel): MembershipStep | undefined {
  if (group.isMember) return { label: 'leave', type: 'base', take: () => group.leave() };
  if (group.isInvited) {
    return { label: 'group.buttonInvited', type: 'action', take: () => group.acceptInvitation() };
  }
  if (group.isAwaiting) {
    return { label: 'awaiting', type: 'action', take: () => group.cancelRequest() };
  }
  if (group.isBanned) return undefined;
  return { label: 'join', type: 'action', take: () => group.join() };
}
