/*
 * Shows that the terms have changed, links to them and waits for the member to accept. Accepting
 * posts to the server, stores the time it answers with on the user and only then closes the
 * screen. If any of this fails, the screen stays with a message and the button can be pressed
 * again.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { VELMS_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { openLinkInSystem } from '@/frame/links/openLinkInSystem';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { ModalFullScreen } from '@/kit/screens/ModalFullScreen';
import { LiveText } from '@/kit/typography/LiveText';
import { B1 } from '@/kit/typography/texts';
import { getStores } from '@/models/stores/getStores';
import { deliver } from '@/network/changes/deliver';
import { FormButton } from '../FormButton';
import { InlineLink } from '../InlineLink';
import { useIgnoredBackButton } from '../useIgnoredBackButton';

const styles = StyleSheet.create({ content: { padding: 12, paddingTop: 24 } });

/** Stands before the app until the member has accepted the terms that have changed. */
export default function TosScreen() {
  const close = useCloseOnce();
  const [hasFailed, setFailed] = useState(false);
  // The modal below is given no way back either, so accepting is the way on.
  useIgnoredBackButton();

  const accept = useSingleTap(async () => {
    const { api, log } = serviceLocator;
    // Takes the message of an earlier attempt away, so that one shown after this attempt belongs
    // to it.
    setFailed(false);
    try {
      const send = () => api.post<{ timestamp: number }>('api/v2/settings/tos');
      // The same request serves as the first try and as the repeat, since accepting twice leaves
      // the terms accepted.
      const { timestamp } = await deliver(send, send);
      // The time comes from the server's reply and not from the device, whose clock may be off.
      getStores().user.setTosLastUpdate(timestamp);
      close();
    } catch (failure) {
      setFailed(true);
      log.exception('[TosModal]', failure);
    }
  });
  // Takes a path and returns the handler for a press, so nothing opens while rendering. The path
  // is appended as it is, so it starts without a slash.
  const linkTo = (path: string) => () => void openLinkInSystem(VELMS_URI + path);

  return (
    <ModalFullScreen title="TOS Update">
      <ScrollView contentContainerStyle={styles.content}>
        <B1 align="justify">
          We&apos;ve recently updated our{' '}
          <InlineLink onPress={linkTo('p/terms')}>Terms of Service</InlineLink> and{' '}
          <InlineLink onPress={linkTo('content-policy')}>Content Policy</InlineLink> to reflect the
          changes to our network
        </B1>
        <B1 align="justify" top="L">
          Please also note that your continued use of Velms serves as acceptance of these new terms
          and policies. Thank you.
        </B1>
        {hasFailed && (
          <LiveText>
            <B1 color="danger" top="XL">
              There was an error please try again.
            </B1>
          </LiveText>
        )}
        <FormButton onPress={accept} spinner top="XXXL2" type="action">
          Accept
        </FormButton>
      </ScrollView>
    </ModalFullScreen>
  );
}
