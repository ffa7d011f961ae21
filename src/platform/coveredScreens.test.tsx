import { delay } from 'es-toolkit/promise/delay';
import { type ReactNode, Suspense, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { create, type TestRendererOptions } from 'react-test-renderer';

import { FrozenScreensCalmer, useCovered } from './coveredScreens';

const NEVER = { then() {} };

/** The test is to fail by then, instead of running on. */
const ENDLESS = 1000;

let tries = 0;

/** As `react-native-screens` does it. */
function Frozen({ isFrozen, children }: { isFrozen: boolean; children: ReactNode }) {
  tries++;
  if (isFrozen && tries < ENDLESS) throw NEVER;
  return children;
}

function Content() {
  useCovered(useRef<View>(null), false);
  return <View />;
}

const freezers: (() => void)[] = [];

function Screen() {
  const [isFrozen, setFrozen] = useState(false);
  useEffect(() => void freezers.push(() => setFrozen(true)), []);
  return (
    <Suspense fallback={null}>
      <Frozen isFrozen={isFrozen}>
        <Content />
      </Frozen>
    </Suspense>
  );
}

let leave: () => void;

/** Freezes the second screen before React has tried the first again. */
function Screens() {
  const [hasLeft, setLeft] = useState(false);
  leave = () => setLeft(true);
  useEffect(() => {
    if (hasLeft) freezers[1]!();
  }, [hasLeft]);
  return (
    <>
      <Screen />
      <Screen />
    </>
  );
}

test('React rests once two screens have frozen one after the other', async () => {
  // React's own timing instead of that of tests.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  const app = create(
    <>
      <Screens />
      <FrozenScreensCalmer />
    </>,
    { unstable_isConcurrent: true } as Partial<TestRendererOptions> as TestRendererOptions,
  );
  await delay(200);
  freezers[0]!();
  leave();
  await delay(1000);
  expect(tries).toBeLessThan(50);
  app.unmount();
});
