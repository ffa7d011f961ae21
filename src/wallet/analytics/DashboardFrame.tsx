/*
 * Puts a request on the screen: its result through the children function, a failure with a way to
 * retry, and a spinner on top while loading. An error takes precedence over a result that is still
 * held.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ActivityIndicator } from '@/kit/status/ActivityIndicator';
import { LoadingFailed } from '@/kit/status/LoadingFailed';
import type { ApiFetchStore } from '@/network/rest/ApiFetchStore';

const styles = StyleSheet.create({
  frame: { flex: 1 },
  spinner: { position: 'absolute', top: 200, alignSelf: 'center', pointerEvents: 'none' },
});

interface DashboardFrameProps<Result> {
  request: Pick<ApiFetchStore<Result>, 'result' | 'error' | 'loading'> & {
    /**
     * May reject. The frame ignores that and shows whatever error the request holds.
     */
    fetch: () => Promise<unknown>;
  };
  /**
   * Called only with a result, so callers needn't handle its absence.
   */
  children: (result: Result) => ReactNode;
}

/** Shows what was loaded, also while the next reply is on its way, but not once that has failed. */
export const DashboardFrame = observer(Frame) as typeof Frame;

function Frame<Result>({ request, children }: DashboardFrameProps<Result>) {
  // Read during render, so that the observer notices when they change.
  const { result, error, loading } = request;
  return (
    <View style={styles.frame}>
      {error ? (
        <LoadingFailed onPress={() => void request.fetch().catch(() => undefined)} />
      ) : (
        result && children(result)
      )}
      {loading && <ActivityIndicator size="large" style={styles.spinner} />}
    </View>
  );
}
