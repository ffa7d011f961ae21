import { compareShallow } from 'mobx';
import { Component, type ErrorInfo, type ReactNode } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { setClipboard } from '@/platform/clipboard';

interface FailureActions {
  /** Puts the failure and the place where it happened on the clipboard. */
  copy: () => void;
  /** Draws the children again. */
  restart: () => void;
}

interface FailureCatcherProps {
  children?: ReactNode;
  /** The screen that fails, for the log and for what is copied. */
  screenName?: string;
  /** What is shown, such as an entity's urn. A row that gets another one is drawn again. */
  recyclingKey?: unknown;
  renderFailure: (actions: FailureActions) => ReactNode;
}

interface State {
  hasFailed: boolean;
  recyclingKey?: unknown;
}

/** Draws something else in the place of children that fail while they are drawn, and logs why. */
export class FailureCatcher extends Component<FailureCatcherProps, State> {
  override state: State = { hasFailed: false };
  private failure: unknown;
  private componentStack = '';

  static getDerivedStateFromError(): Partial<State> {
    return { hasFailed: true };
  }

  static getDerivedStateFromProps({ recyclingKey }: FailureCatcherProps, state: State): State {
    const hasFailed = state.hasFailed && compareShallow(recyclingKey, state.recyclingKey);
    return { hasFailed, recyclingKey };
  }

  override componentDidCatch(failure: unknown, { componentStack }: ErrorInfo) {
    this.failure = failure;
    this.componentStack = componentStack ?? '';
    const { screenName } = this.props;
    if (screenName) serviceLocator.log.exception(screenName, failure);
    else serviceLocator.log.exception(failure);
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return this.props.renderFailure({ copy: this.copy, restart: this.restart });
  }

  private readonly restart = () => this.setState({ hasFailed: false });

  private readonly copy = () => {
    const { failure } = this;
    const message = (failure instanceof Error && failure.message) || String(failure);
    const screen = this.props.screenName ? `Screen: ${this.props.screenName}\n` : '';
    setClipboard(`${message}\nSTACK:\n${screen}${this.componentStack}`);
    showNotification(serviceLocator.i18n.t('stacktraceCopied'));
  };
}
