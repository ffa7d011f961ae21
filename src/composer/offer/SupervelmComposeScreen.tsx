/*
 * Edits one offer in a local form and gives it back through the route's callbacks. The form starts
 * from the data param, every field writes to it through change, and offerForm holds the rules for
 * reading, checking and building. Done checks the form, closes the screen and calls onSave if
 * something differs; Clear calls onClear and closes. Until the onboarding overlay has been
 * dismissed it covers the form, and the top bar has a close icon in place of Clear and Done.
 */
import { StackActions } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';

import { APP_URI, IS_FROM_STORE } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { useDismissible } from '@/feeds/lists/useDismissible';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { StripeCardSelector } from '@/kit/cards/StripeCardSelector';
import { IconButton } from '@/kit/icons/IconButton';
import type { InputControls } from '@/kit/inputs/Input';
import { InputBase } from '@/kit/inputs/InputBase';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { InputSelector } from '@/kit/inputs/InputSelector';
import { MenuItemOption } from '@/kit/menus/MenuItemOption';
import { FitScrollView } from '@/kit/screens/FitScrollView';
import { ModalFullScreen } from '@/kit/screens/ModalFullScreen';
import { Link } from '@/kit/text/Link';
import { TopbarTabbar } from '@/kit/topbar/TopbarTabbar';
import { B1, B2 } from '@/kit/typography/texts';

import { PaymentType, ReplyType } from '../store/SupervelmOffer';
import {
  buildOffer,
  createOfferForm,
  findOfferErrors,
  getMinimum,
  getOfferText,
  isSameOffer,
  type OfferErrors,
  type OfferForm,
  readOffer,
} from './offerForm';
import { SupervelmOnboardingOverlay } from './SupervelmOnboardingOverlay';

/**
 * The selector works with string keys, so a value goes in through String and comes back through
 * Number; the values have to be numeric for that.
 */
const REPLY_TYPES = [
  { value: ReplyType.text, label: 'Text' },
  { value: ReplyType.image, label: 'Image' },
  { value: ReplyType.video, label: 'Video' },
  { value: ReplyType.live, label: 'Live' },
];

/** Offers a channel money or tokens for its reply to a post. */
const SupervelmComposeScreen = observer(function SupervelmComposeScreen({
  navigation,
  route: { params: { data, onSave, onClear, closeComposerOnClear } = {} },
}: RouteScreenProps<'SupervelmCompose'>) {
  const { i18n } = serviceLocator;
  // This key has to equal the one the overlay builds from its type "consumer", so that the top bar
  // changes in step with the overlay.
  const { isDismissed } = useDismissible('supervelm:onboarding:consumer');
  const offerInput = useRef<InputControls>(null);
  // The initializer runs on the first render only; a later change of data does not reset what the
  // member has entered.
  const [form, setForm] = useState(() => createOfferForm(data));
  const [errors, setErrors] = useState<OfferErrors>({});
  // Merges into the latest form, not the one of the render that made the callback. The channel
  // screen calls back later, and a plain copy of the form could then undo newer edits. Naming a
  // field also takes away its error, even with no changes to make.
  const change = (changes: Partial<OfferForm>, field?: keyof OfferErrors) => {
    setForm((before) => ({ ...before, ...changes }));
    if (field) setErrors((before) => ({ ...before, [field]: undefined }));
  };

  const isCash = form.paymentMethod === PaymentType.cash;

  const clear = useSingleTap(() => {
    onClear?.();
    // With closeComposerOnClear the screen beneath goes too, so two are popped in place of one.
    navigation.dispatch(StackActions.pop(closeComposerOnClear ? 2 : 1));
  });
  const finish = useSingleTap(() => {
    const found = findOfferErrors(form);
    // Set before the outcome is looked at, so that errors already mended disappear even if others
    // remain.
    setErrors(found);
    // Values come in the order in which findOfferErrors added them, so the notification names the
    // first; an empty object gives undefined and the offer goes on.
    const [first] = Object.values(found);
    if (first) {
      showNotification(first, 'danger');
      return;
    }
    // Has to follow the check: buildOffer takes the channel for granted, and a form without one
    // has been turned back above.
    const offer = buildOffer(form);
    navigation.goBack();
    // An offer left as it was closes the screen without a call to onSave.
    if (!isSameOffer(offer, data)) onSave?.(offer);
  });
  const chooseChannel = useSingleTap(() => {
    change({}, 'username');
    // The username error is already gone when the list opens, whether or not a channel is then
    // chosen.
    navigation.push('ChannelSelectScreen', { onSelect: (channel) => change({ channel }) });
  });

  return (
    <ModalFullScreen
      extra={
        isDismissed && (
          <Button mode="flat" onPress={finish} size="small" type="action">
            {i18n.t('done')}
          </Button>
        )
      }
      leftComponent={
        isDismissed ? (
          <Button mode="flat" onPress={clear} size="small">
            {i18n.t('searchBar.clear')}
          </Button>
        ) : (
          <IconButton
            accessibilityLabel={i18n.t('close')}
            name="close"
            onPress={clear}
            size="large"
          />
        )
      }
      title="Supervelm"
    >
      <FitScrollView>
        {!IS_FROM_STORE && (
          <TopbarTabbar
            current={isCash ? 'cash' : 'tokens'}
            onChange={(id) => {
              // The tab ids are the names of PaymentType members, so an id looks up its value
              // directly.
              change({ paymentMethod: PaymentType[id] });
              // The minimum and the need for a card depend on the payment method, so the old
              // errors may no longer hold. A typed amount stays, while an untouched one now shows
              // the other minimum.
              setErrors({});
            }}
            tabs={[
              { id: 'cash', title: i18n.t('wallet.cash') },
              { id: 'tokens', title: i18n.t('analytics.tokens.title') },
            ]}
          />
        )}
        <InputBase
          error={errors.username}
          label="Target Channel"
          onPress={chooseChannel}
          value={`@${form.channel?.username ?? ''}`}
        />
        <InputContainer
          ref={offerInput}
          autoCorrect={false}
          autofocus={Boolean(data?.channel) && isDismissed}
          error={errors.offer}
          hint={`Min: ${getMinimum(form)}`}
          keyboardType="numeric"
          onChangeText={(text) => {
            // Undefined means the change is refused, as for "12x", and the form keeps "12". An
            // empty string does count, or the field could not be cleared, hence the comparison
            // with undefined and not a test for truth.
            const offer = readOffer(text);
            if (offer !== undefined) change({ offer }, 'offer');
          }}
          onFocus={() => change({}, 'offer')}
          placeholder={`Offer (${isCash ? 'USD' : 'Token'})`}
          returnKeyType="next"
          // Who types 15 over the smallest offer of 10 does not mean 1015.
          selectTextOnFocus
          value={getOfferText(form)}
        />
        {isCash && !IS_FROM_STORE && (
          <StripeCardSelector
            error={errors.card}
            onCardSelected={(card) => change({ cardId: card?.id }, 'card')}
            selectedCardId={form.cardId}
          />
        )}
        <InputSelector
          data={REPLY_TYPES}
          keyExtractor={({ value }) => String(value)}
          label="Response Type"
          onSelected={(key) => change({ replyType: Number(key) })}
          selected={String(form.replyType)}
          valueExtractor={({ label }) => label}
        />
        <MenuItemOption
          accessibilityLabel="I agree to the Terms"
          borderless
          iconColor={errors.termsAgreed ? 'Alert' : undefined}
          mode="checkbox"
          onPress={() => change({ termsAgreed: !form.termsAgreed })}
          selected={form.termsAgreed}
          title={
            <B1>
              {'I agree to the '}
              <Link url={`${APP_URI}p/monetization-terms`}>Terms</Link>
            </B1>
          }
        />
        <B2 color="secondary" horizontal="L" vertical="M">
          {i18n.t('supervelm.7daysToReply')}
        </B2>
      </FitScrollView>
      <SupervelmOnboardingOverlay
        onDismiss={() => {
          // The field had no autofocus while the overlay was up, so it gets focus now, provided
          // the offer came with a channel.
          if (data?.channel) offerInput.current?.focus();
        }}
        type="consumer"
      />
    </ModalFullScreen>
  );
});

export default SupervelmComposeScreen;
