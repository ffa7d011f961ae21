/*
 * Shows the reasons for a report and pushes itself again for whatever lies below the chosen one.
 * The route's params tell the three uses apart: without a reason it is the first list, with one it
 * is that reason's own list, and with requireNote it is the form for a note. A final choice goes
 * to confirmAndSubmit, which asks the member, runs the callback that sends, and closes the
 * screens.
 */
import { useState } from 'react';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Icon } from '@/kit/icons/Icon';
import { MenuItem } from '@/kit/menus/MenuItem';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import type { ReportReason } from '@/network/config/NetworkConfig';

import { confirmAndSubmit } from './confirmAndSubmit';
import { getExternalLinkForReason } from './getReasons';
import { NoteForm } from './NoteForm';
import { callMutation, submit } from './submit';
import { useReasons } from './useReasons';

/** The code of the reason that the member has to write down. */
const ANOTHER_REASON = 11;

/** Asks why something should be taken down, and reports it. Some reasons have a list of their own. */
export default function ReportScreen({ route, navigation }: RouteScreenProps<'Report'>) {
  const { entity, reason: parent, requireNote } = route.params;
  const reasons = useReasons(parent);
  const [isSending, setSending] = useState(false);

  const report = (reason: ReportReason, subreason?: ReportReason, note?: string) => {
    // Runs only after the member has agreed. Both ways of sending answer false for a failed
    // delivery instead of throwing, so the loading state is taken back then too.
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
    // Reason 11 must have hasMore or reasons set to get here; otherwise it would be reported at
    // once, without a note.
    if (reason.reasons || reason.hasMore) {
      const needsNote = reason.value === ANOTHER_REASON;
      navigation.push('Report', { title: reason.label, reason, requireNote: needsNote, entity });
    } else if (parent) {
      // Choosing "Illegal" and then "Fraud" ends here with 1 as the reason and 4 as the one below
      // it.
      report(parent, reason);
    } else {
      report(reason);
    }
  });

  // Comes before the check for reasons, as the form needs no list.
  if (parent && requireNote) {
    return (
      <Screen edges={['bottom']} loading={isSending} safe>
        <NoteForm onSubmit={(note) => report(parent, undefined, note)} />
      </Screen>
    );
  }
  if (!reasons) return <CenteredLoading />;
  return (
    <Screen edges={['bottom']} loading={isSending} safe scroll>
      {reasons.map((reason) => {
        const link = getExternalLinkForReason(reason);
        return (
          <MenuItem
            key={reason.value}
            borderless
            icon={link ? <ExternalIcon /> : undefined}
            multiLine
            noIcon={!reason.hasMore}
            onPress={() => (link ? serviceLocator.resolve('openURL').open(link) : choose(reason))}
            title={reason.label}
          />
        );
      })}
    </Screen>
  );
}

const ExternalIcon = () => <Icon color="Link" name="external-link" size="large" />;
