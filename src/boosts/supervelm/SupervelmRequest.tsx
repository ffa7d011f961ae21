/*
 * Draws one offer with its amount, its status, the post, what is asked for and the buttons the
 * viewer may use. Accepting goes one of two ways: a live reply is confirmed and sent through the
 * model, while other replies open the composer, and saving the post marks the offer as accepted.
 * Declining goes straight to the model. None of this keeps state here: the answers change the
 * model, and as the components are observers, the text and the buttons follow from it.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { View } from 'react-native';

import { ReplyType } from '@/composer/store/SupervelmOffer';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { hairline } from '@/kit/layout/hairline';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { confirm } from '@/kit/sheets/Confirm';
import { MText } from '@/kit/typography/MText';
import { B1, B2 } from '@/kit/typography/texts';
import { followChanges } from '@/models/entities/viewerChanges';
import { Activity } from '@/posts/activity/Activity';
import { SupervelmLabel } from '@/posts/footer/SupervelmLabel';
import type { SupervelmRequestModel } from './SupervelmRequestModel';
import { SupervelmRequestStatus } from './SupervelmRequestStatus';

const styles = themedStyleSheet({
  card: ['alignSelfCenterMaxWidth', 'bgPrimaryBackground'],
  requirements: ['colorSecondaryText'],
  head: ['paddingVertical3x', 'paddingHorizontal4x'],
});

interface SupervelmRequestProps {
  request: SupervelmRequestModel;
  /** The viewer has made the offer. */
  outbound?: boolean;
}

/** An offer for a paid reply, and what the viewer can do about it. */
export const SupervelmRequest = observer(function SupervelmRequest({
  request,
  outbound = false,
}: SupervelmRequestProps) {
  const { i18n, session } = serviceLocator;
  const navigation = useNavigation<AppNavigation>();
  const { entity, receiver_entity: receiver, reply_type } = request;
  // Without this, an answer given through another model of the same offer would not show here. The
  // result of `followChanges` is returned to React as the cleanup, which runs when the request
  // changes or the card goes away.
  useEffect(() => followChanges(request), [request]);
  // A link may lead to an offer of the viewer's own.
  const canAnswer = !outbound && request.receiver_guid === session.guid && request.isOpen();
  const viewReply = useSingleTap(() => request.viewReply());
  return (
    <View style={[styles.card, hairline.bottom]}>
      <Row align="centerBetween" containerStyle={[styles.head, hairline.bottom]}>
        <SupervelmLabel text={` ${request.formattedAmount} offer `} />
        <B2 color="secondary">{getStatusText(request)}</B2>
      </Row>
      {entity ? (
        <Activity borderless entity={entity} hideMetrics hideTabs navigation={navigation} />
      ) : (
        <B1 color="secondary" horizontal="L" top="L">
          {i18n.t('supervelm.postUnavailable')}
        </B1>
      )}
      <B2 horizontal="L" vertical="L">
        {receiver ? (
          `${i18n.t('supervelm.to', { name: receiver.username })} · `
        ) : (
          <MText style={styles.requirements}>{`${i18n.t('requirements')}: `}</MText>
        )}
        {i18n.t(`supervelm.replyType.${reply_type}`)}
      </B2>
      {canAnswer && <AnswerButtons navigation={navigation} request={request} />}
      {request.status === SupervelmRequestStatus.ACCEPTED && request.reply_activity_guid && (
        <Button {...button} onPress={viewReply} testID="viewButton">
          {i18n.t('supervelm.viewReply')}
        </Button>
      )}
    </View>
  );
});

/**
 * Stands below the component that uses it, which works because it is read on render, after the
 * module has run.
 */
const button = { mode: 'outline', horizontal: 'L', bottom: 'L' } as const;

interface AnswerButtonsProps {
  request: SupervelmRequestModel;
  navigation: AppNavigation;
}

const AnswerButtons = observer(function AnswerButtons({ request, navigation }: AnswerButtonsProps) {
  const { i18n } = serviceLocator;
  // Turns off both buttons while either answer is under way, so that an offer can't be accepted
  // and declined at once. The model refuses a second answer during that time too.
  const isBusy = request.isLoading > 0;
  // The reply type alone decides the way: only a live reply is accepted without a post.
  const accept = useSingleTap(() =>
    request.reply_type === ReplyType.live ? acceptLive(request) : reply(request, navigation),
  );
  return (
    <>
      {request.canBeAccepted() && (
        <Button
          {...button}
          disabled={isBusy}
          onPress={accept}
          spinner
          testID="acceptButton"
          type="action"
        >
          {i18n.t('supervelm.acceptOffer')}
        </Button>
      )}
      <Button {...button} disabled={isBusy} onPress={() => request.reject()} testID="rejectButton">
        {i18n.t('supervelm.decline')}
      </Button>
    </>
  );
});

/** The media that the reply has to have. */
const MODES: Partial<Record<ReplyType, 'photo' | 'video'>> = {
  [ReplyType.image]: 'photo',
  [ReplyType.video]: 'video',
};

/** Opens the composer: the offer is accepted with the post that replies to it. */
function reply(request: SupervelmRequestModel, navigation: AppNavigation): void {
  // `entity!` holds because the accept button is hidden when the post is gone, unless the reply is
  // live, and a live reply doesn't come here. For a type that `MODES` doesn't list, such as text,
  // `allowedMode` is undefined.
  navigation.navigate('Compose', {
    isRevelm: true,
    supervelmObject: request,
    allowedMode: MODES[request.reply_type],
    entity: request.entity!,
    // Runs with the saved post and changes only what the app holds, sending no answer of its own.
    // Both values are needed: the button to view the reply asks for the accepted status and for
    // the guid. The setters go through `updateAll`, so other models of the offer change as well.
    onSave({ guid }) {
      request.setStatus(SupervelmRequestStatus.ACCEPTED);
      request.setReplyGuid(guid);
      void serviceLocator.resolve('inFeedNotices').load();
    },
  });
}

async function acceptLive(request: SupervelmRequestModel): Promise<void> {
  const { i18n } = serviceLocator;
  const isSure = await confirm({
    title: i18n.t('supervelm.liveReplyConfirm.title'),
    description: i18n.t('supervelm.liveReplyConfirm.description'),
  });
  // After a no the server isn't asked. `acceptLive` resolves to false on failure instead of
  // throwing, so there is nothing to catch, and the notices are loaded again only after a success.
  if (isSure && (await request.acceptLive())) void serviceLocator.resolve('inFeedNotices').load();
}

/**
 * Holds the statuses that `getStatusText` doesn't handle in a case of its own. A status added to
 * neither place fails to compile at the lookup. `as const` keeps the exact words, from which the
 * translation keys are built.
 */
const STATUS_TEXTS = {
  [SupervelmRequestStatus.ACCEPTED]: 'accepted',
  [SupervelmRequestStatus.REVOKED]: 'revoked',
  [SupervelmRequestStatus.REJECTED]: 'rejected',
  [SupervelmRequestStatus.FAILED_PAYMENT]: 'paymentFailed',
  [SupervelmRequestStatus.FAILED]: 'failed',
} as const;

/**
 * Gives the text beside the amount, which is empty for a status that has nothing to tell.
 */
function getStatusText(request: SupervelmRequestModel): string {
  const { i18n } = serviceLocator;
  const { status } = request;
  switch (status) {
    case SupervelmRequestStatus.PENDING:
    case SupervelmRequestStatus.EXPIRED:
      return '';
    case SupervelmRequestStatus.CREATED:
      // The server's status can still be `CREATED` after the time is up, so the clock decides. An
      // offer made at second 1,000,000 with the usual 604,800 seconds ends at 1,604,800; before
      // that the time left is shown, and after it the word for expired.
      return request.isExpired()
        ? i18n.t('supervelm.status.expired')
        : `${i18n.t('expires')}: ${request.formattedExpiration}`;
    default:
      return i18n.t(`supervelm.status.${STATUS_TEXTS[status]}`);
  }
}
