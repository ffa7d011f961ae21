/*
 * Shows what the error boundaries draw when a child throws during render. The same failing
 * component is placed under a boundary with a message, one with a fallback and one for a whole
 * screen.
 */
import type { ReactNode } from 'react';

import { ErrorBoundary } from '../errors/ErrorBoundary';
import { ErrorBoundaryScreen } from '../errors/ErrorBoundaryScreen';
import { hairline } from '../layout/hairline';
import { Spacer } from '../layout/Spacer';
import { B1 } from '../typography/texts';
import { Specimen } from './Specimen';

/**
 * The written return type is needed: a function declaration that just throws is inferred as void,
 * and JSX does not accept that as a component.
 */
function Failing(): ReactNode {
  throw new Error('A sample of a failure');
}

export function ErrorsPage() {
  // The rows before and after the first boundary show that the failure stays within it. The screen
  // variant gets a stub navigation that reports a way back but does nothing when asked to go.
  return (
    <>
      <Specimen name="ErrorBoundary around one row of three">
        <B1>A row before</B1>
        <ErrorBoundary containerStyle={hairline.bottom} message="Could not load" textSmall>
          <Failing />
        </ErrorBoundary>
        <B1>A row after</B1>
      </Specimen>
      <Specimen name="ErrorBoundary with a fallback">
        <ErrorBoundary fallback={<B1>Something else</B1>}>
          <Failing />
        </ErrorBoundary>
      </Specimen>
      <Specimen name="ErrorBoundaryScreen">
        <Spacer containerStyle={{ height: 420 }}>
          <ErrorBoundaryScreen
            navigation={{ canGoBack: () => true, goBack() {} }}
            screenName="Sample"
          >
            <Failing />
          </ErrorBoundaryScreen>
        </Spacer>
      </Specimen>
    </>
  );
}
