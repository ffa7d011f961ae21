/*
 * Draws one row of the appeals list: a date, a sentence with what was done and why, and the
 * buttons. The report service turns the report into the action and the reason, which are set in
 * bold within the sentence. A report that still has its entity gets a button that opens it, and
 * one without gets a line of text instead.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { toRichText } from '@/foundation/i18n/toRichText';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { AppNavigation } from '@/frame/navigation/routes';
import { LegacyButton } from '@/kit/buttons/LegacyButton';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1, B2 } from '@/kit/typography/texts';
import { openReportedContent } from './openReportedContent';
import type { Appeal } from './ReportStore';

/** Without a word of its own, so that it can be read in every language. */
const DECISION = '&{actionTaken}&: {{entityType}} &{action}&. &{reason}&';

const styles = themedStyleSheet({
  row: ['borderBottomHair', 'bcolorPrimaryBorder', 'padding4x'],
  buttons: [{ flexWrap: 'wrap', gap: 8 }],
});

const bold = (text: string): ReactElement => <B1 font="bold">{text}</B1>;

/** What the moderators have done about something that the member has written, and why. */
export function AppealItem({ appeal }: { appeal: Appeal }) {
  const { i18n, resolve } = serviceLocator;
  const navigation = useNavigation<AppNavigation>();
  const { guid, note, report, time_created } = appeal;
  const { entity } = report;
  const service = resolve('report');

  // The hook runs even without an entity, since hooks must be called in the same order at each
  // render; the tap then does nothing.
  const open = useSingleTap(() => entity && openReportedContent(navigation, entity), guid);
  const isComment = entity?.type === 'comment';
  // The first group fills the `&{}&` slots with elements, the second the `{{}}` slot with plain
  // text. A removed post that was reported as spam reads "Action: post removed. Spam".
  const decision = toRichText(
    DECISION,
    {
      actionTaken: bold('Action'),
      action: bold(i18n.t(service.getAction(report))),
      reason: bold(service.getReasonString(report)),
    },
    { entityType: i18n.t(`settings.reportedContent.entity${isComment ? 'Comment' : 'Post'}`) },
  );
  // The time comes in seconds and is multiplied for the date: 1700000000 becomes 1700000000000
  // milliseconds. The first button sends nothing and only points to the website; its label depends
  // on whether the member has left a note.
  return (
    <Column containerStyle={styles.row}>
      <B2 font="bold">{i18n.date(time_created * 1000)}</B2>
      <B1 vertical="S">{decision}</B1>
      <Row align="centerStart" containerStyle={styles.buttons}>
        <LegacyButton
          onPress={() => showNotification('Please appeal on the website')}
          small
          text={i18n.t(`settings.reportedContent.${note ? 'appealNote' : 'appeal'}`)}
        />
        {entity ? (
          <LegacyButton
            onPress={open}
            small
            text={i18n.t('settings.reportedContent.seeReportedContent')}
          />
        ) : (
          <B1 color="secondary">{i18n.t('settings.reportedContent.postNotFound')}</B1>
        )}
      </Row>
    </Column>
  );
}
