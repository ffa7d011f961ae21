/*
 * Explains what data is kept and offers two actions: opting out of analytics, and deleting what
 * they have collected. The opt-out goes through a RemoteValue, which takes the new value at once
 * and settles on what the server holds, while analytics follows it at each step. The deletion is a
 * single request through deliver, whose failures are sorted into different messages.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isApiError } from '@/foundation/errors/ApiError';
import { isAbort } from '@/foundation/errors/isAbort';
import { isHandled } from '@/foundation/errors/isHandled';
import { isNetworkError } from '@/foundation/errors/NetworkError';
import { showNotification } from '@/foundation/toasts/showNotification';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { CheckBox } from '@/kit/controls/CheckBox';
import { Screen } from '@/kit/screens/Screen';
import { ScreenSection } from '@/kit/screens/ScreenSection';
import { B1, H2 } from '@/kit/typography/texts';
import { deliver } from '@/network/changes/deliver';
import { type Remote, RemoteValue } from '@/network/changes/RemoteValue';
import type { NetworkConfigReply } from '@/network/config/NetworkConfig';
import { useDeletePostHogPersonMutation as deletePostHogPerson } from '@/network/graphql/generated';

/** Says what the network keeps about the member, and lets them have a say in it. */
export default observer(function UserDataScreen() {
  const { i18n } = serviceLocator;
  const [isOptedOut, toggleOptOut] = useOptOut();
  const deleteOnce = useSingleTap(deleteData);
  return (
    <Screen edges={['bottom']} safe scroll>
      <ScreenSection vertical="L">
        <Paragraph>Your user data consists of two primary categories of data:</Paragraph>
        <Paragraph>
          (1) The record of what you contribute in public: your profile, posts, uploads and votes.
          It is kept until you remove it, so that you and others can go on to see it.
        </Paragraph>
        <Paragraph>
          (2) Observational analytics: the pages and posts that you see, the buttons that you press,
          and what surrounds that, such as your browser and where you came from. {TENANT} uses them
          to reduce spam, to find and solve problems, to improve the service, and to recommend only
          posts that you have not seen yet.
        </Paragraph>
        <Paragraph>
          Observational analytics are not shared with other companies for tracking. You will soon be
          able to download your own. You may opt out of their collection.
        </Paragraph>
        <Paragraph>
          <B1 color="danger">Note: </B1>
          once you have opted out, posts that you have already seen may be recommended to you, and
          your engagement no longer counts towards trending posts and rewards, since the analytics
          serve to tell it from spam.
        </Paragraph>
        <CheckBox
          accessibilityLabel={i18n.t('settings.userData.optOut')}
          checked={isOptedOut}
          onPress={toggleOptOut}
          title={<B1>{i18n.t('settings.userData.optOut')}</B1>}
        />
        <H2 bottom="M" top="XL">
          User data transparency
        </H2>
        <Paragraph>
          You are in control of your user data. The button below deletes your observational data.
        </Paragraph>
        <Button onPress={deleteOnce} spinner testID="delete-data-btn" top="M" type="warning">
          {i18n.t('settings.userData.deleteData')}
        </Button>
      </ScreenSection>
    </Screen>
  );
});

/**
 * The props come last, so a caller can override the margin and the colour.
 */
const Paragraph = (props: Parameters<typeof B1>[0]) => (
  <B1 bottom="L" color="secondary" {...props} />
);

/**
 * How the RemoteValue reaches the server: it writes through the account settings, but reads the
 * value back from the network's configuration.
 */
const server: Remote<boolean> = {
  send: (opt_out_analytics) =>
    serviceLocator.resolve('settingsApi').submitSettings({ opt_out_analytics }),
  async fetch() {
    const { posthog } = await serviceLocator.api.get<NetworkConfigReply>('api/v1/velms/config');
    // A configuration without this part counts as not opted out.
    return Boolean(posthog?.opt_out);
  },
};

/** Whether the member is left out of the analytics, and what changes that. */
function useOptOut(): [isOptedOut: boolean, toggle: () => Promise<void>] {
  const { config, i18n, log, resolve } = serviceLocator;
  // Read from the shared configuration and not from local state, so a reload of it also moves the
  // box.
  const isOptedOut = Boolean(config.getSettings()?.posthog?.opt_out);
  // Kept across renders, so that a further tap joins a change still under way instead of starting
  // one beside it.
  const changing = useRef<RemoteValue<boolean>>(undefined);

  const toggle = async () => {
    // Between two changes another device, or a new configuration, may have the last word.
    if (!changing.current || changing.current.isSettled) {
      changing.current = new RemoteValue(isOptedOut);
    }
    // Held in a constant, as a later tap may put another one in the ref while this change is
    // awaited.
    const setting = changing.current;
    // Not awaited yet: the new value has to reach analytics before the server answers. From false,
    // set makes the value true and analytics gets true; if the server refuses, the value is false
    // again and the catch below passes that on.
    const saving = setting.set(!isOptedOut, server);
    const analytics = resolve('analytics');
    analytics.setOptOut(setting.value);
    try {
      if (await saving) showNotification(i18n.t('settings.saved'), 'info');
    } catch (failure) {
      // An aborted change leaves analytics alone and says nothing.
      if (isAbort(failure)) return;
      // Comes before the check for handled failures, because the choice has to be taken back for
      // those as well.
      analytics.setOptOut(setting.value);
      if (isHandled(failure)) return;
      log.exception('[UserDataScreen] opt out', failure);
      showNotification(i18n.t('errorMessage'), 'danger');
    }
  };
  return [isOptedOut, toggle];
}

async function deleteData(): Promise<void> {
  const { i18n, log } = serviceLocator;
  // This is the plain function that sends the mutation, used without the hook it hangs on.
  const send = deletePostHogPerson.fetcher({});
  try {
    // A second time does no harm, so that is how to find out.
    await deliver(send, send);
    showNotification(i18n.t('settings.userData.deletedSuccess'), 'success');
  } catch (failure) {
    // Already told to the member, so it is neither logged nor shown again.
    if (isHandled(failure)) return;
    log.exception('[UserDataScreen] delete data', failure);
    // Tells a server that answered from one that was out of reach or broken. An error inside a 200
    // reply counts as answered and gives the warning that no data was found; a lost connection or
    // a status of 500 gives the general error.
    const isAnswered = !isNetworkError(failure) && !(isApiError(failure) && failure.status >= 500);
    if (isAnswered) showNotification(i18n.t('settings.userData.deletedError'), 'warning');
    else showNotification(i18n.t('errorMessage'), 'danger');
  }
}
