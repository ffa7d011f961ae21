import { type ComponentType, useLayoutEffect, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { withErrorBoundaryScreen } from '@/kit/errors/withErrorBoundaryScreen';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Delayed } from '@/kit/status/Delayed';
import { ErrorLoading } from '@/kit/status/ErrorLoading';

/** Imports a module whose default export is a screen. */
export type ScreenLoader = () => Promise<{ default: ComponentType<never> }>;

export type LazyScreen = ComponentType<object> & { preload(): void };

/** A screen that is there within this time shows without a spinner before it, in milliseconds. */
const PATIENCE = 300;

/**
 * A screen whose code loads when it is first shown, and whose failures stay its own.
 *
 * React's own `lazy` is no good here: it keeps whatever was suspended back for 300 ms, also when the
 * code has long been there.
 */
export function lazyScreen(name: string, load: ScreenLoader): LazyScreen {
  let Screen: ComponentType<object> | undefined;
  let loading: Promise<void> | undefined;

  const fetchScreen = () =>
    (loading ??= load().then(
      (module) => {
        Screen = withErrorBoundaryScreen(module.default as ComponentType<object>, name);
      },
      (failure: unknown) => {
        loading = undefined;
        throw failure;
      },
    ));

  function LazilyLoaded(props: object) {
    const [isLoaded, setLoaded] = useState(Boolean(Screen));
    const [hasFailed, setFailed] = useState(false);

    // Before the first frame: on a phone the code is at hand, and no empty screen is drawn.
    useLayoutEffect(() => {
      if (isLoaded || hasFailed) return;
      fetchScreen().then(
        () => setLoaded(true),
        (failure: unknown) => {
          serviceLocator.log.exception(`[${name}] loading`, failure);
          setFailed(true);
        },
      );
    }, [isLoaded, hasFailed]);

    if (Screen) return <Screen {...props} />;
    return hasFailed ? (
      <ErrorLoading message={serviceLocator.i18n.t('cantLoad')} tryAgain={() => setFailed(false)} />
    ) : (
      <Delayed delay={PATIENCE}>
        <CenteredLoading />
      </Delayed>
    );
  }
  LazilyLoaded.displayName = name;

  return Object.assign(LazilyLoaded, {
    // Whoever opens the screen hears of a failure.
    preload: () => void fetchScreen().catch(() => undefined),
  });
}
