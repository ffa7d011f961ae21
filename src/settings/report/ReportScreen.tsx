import { useState } from 'react';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Icon } from '@/kit/icons/Icon';
import { MenuItem } from '@/kit/menus/MenuItem';
import { Screen } from '@/kit/screens/Screen';
import type { ReportReason } from '@/network/config/NetworkConfig';

import { confirmAndSubmit } from './confirmAndSubmit';
import { getExternalLinkForReason, getReasons } from './getReasons';
import { NoteForm } from './NoteForm';
import { callMutation, submit } from './submit';

/** The code of the reason that the member has to write down. */
const ANOTHER_REASON = 11;

/** Asks why something should be taken down, and reports it. Some reasons have a list of their own. */
export default function ReportScreen({ route, navigation }: RouteScreenProps<'Report'>) {
  const { entity, reason: parent, requireNote } = route.params;
  const [reasons] = useState(() => (parent ? (parent.reasons ?? []) : getReasons()));
  const [isSending, setSending] = useState(false);

  const report = (reason: ReportReason, subreason?: ReportReason, note?: string) => {
    const callback = async () => {
      setSending(true);
      const send = IS_TENANT ? callMutation : submit;
      const hasArrived = await send({ entity, reason, subreason, note });
      setSending(false);
      return hasArrived;
    };
    confirmAndSubmit({ callback, reason, subreason, requireNote, note, navigation });
  };

  const choose = useSingleTap((reason: ReportReason) => {
    const link = getExternalLinkForReason(reason);
    if (link) {
      serviceLocator.resolve('openURL').open(link);
    } else if (reason.reasons || reason.hasMore) {
      const needsNote = reason.value === ANOTHER_REASON;
      navigation.push('Report', { title: reason.label, reason, requireNote: needsNote, entity });
    } else if (parent) {
      report(parent, reason);
    } else {
      report(reason);
    }
  });

  if (parent && requireNote) {
    return (
      <Screen edges={['bottom']} loading={isSending} safe>
        <NoteForm onSubmit={(note) => report(parent, undefined, note)} />
      </Screen>
    );
  }
  return (
    <Screen edges={['bottom']} loading={isSending} safe scroll>
      {reasons.map((reason) => (
        <MenuItem
          key={reason.value}
          borderless
          icon={getExternalLinkForReason(reason) ? <ExternalIcon /> : undefined}
          noIcon={!reason.hasMore}
          onPress={() => choose(reason)}
          title={reason.label}
        />
      ))}
    </Screen>
  );
}

const ExternalIcon = () => <Icon color="Link" name="external-link" size="large" />;
