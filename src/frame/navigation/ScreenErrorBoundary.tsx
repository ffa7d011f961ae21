/*
 * Catches an error thrown while a screen renders, logs it under the screen's name and shows an
 * apology with a way back instead.
 */
import { Component, type ReactNode } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { Screen } from '@/kit/screens/Screen';
import { Empty } from '@/kit/status/Empty';

interface Props {
  screenName: string;
  children: ReactNode;
}

/** Takes the place of a screen that fails while it is drawn; the rest of the app goes on. */
export class ScreenErrorBoundary extends Component<Props> {
  override state = { hasFailed: false };

  /**
   * React calls this first and merges the result into the state, so the next render draws the
   * apology.
   */
  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(failure: unknown) {
    serviceLocator.log.exception(this.props.screenName, failure);
  }

  override render() {
    // Nothing sets hasFailed back; only a newly mounted boundary draws its children again.
    if (!this.state.hasFailed) return this.props.children;
    const { i18n, navigation } = serviceLocator;
    return (
      <Screen safe>
        <Empty subtitle={i18n.t('errorDisplaying')} title={i18n.t('sorry')}>
          <Button mode="solid" onPress={() => navigation.goBack()} type="warning">
            {i18n.t('goback')}
          </Button>
        </Empty>
      </Screen>
    );
  }
}
