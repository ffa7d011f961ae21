/*
 * Shows a web address inside a closeable modal, with a spinner over it until the page has loaded
 * or failed. The modal's props pass through untouched, and the inner component gets only the
 * address and keeps the loading flag.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { ActivityIndicator } from '@/kit/status/ActivityIndicator';
import { WebView } from '@/platform/WebView';
import { CloseableModal, type CloseableModalProps } from './CloseableModal';

const styles = StyleSheet.create({
  page: { flex: 1 },
  spinner: { position: 'absolute', alignSelf: 'center' },
});

type SwapWebViewModalProps = { uri: string } & Pick<
  CloseableModalProps,
  'isVisible' | 'onCloseButtonPress' | 'closeButtonPosition'
>;

/** A page of the web that the member closes. */
export const SwapWebViewModal = ({ uri, ...modalProps }: SwapWebViewModalProps) => (
  <CloseableModal {...modalProps}>
    <Page uri={uri} />
  </CloseableModal>
);

function Page({ uri }: { uri: string }) {
  const [isLoading, setLoading] = useState(true);
  // Serves errors as well as loads, so that a page that fails does not leave the spinner turning.
  const stop = () => setLoading(false);
  return (
    <>
      <WebView onError={stop} onLoad={stop} style={styles.page} url={uri} />
      {isLoading && <ActivityIndicator size="large" style={styles.spinner} />}
    </>
  );
}
