/*
 * Shows the screen-level components, which normally fill the display, as small previews within one
 * page. Each is put into a bordered frame of fixed height, and most share the same piece of body
 * text. Headers and the loading sign stand without a frame.
 */
import type { ReactNode } from 'react';

import { Button } from '../buttons/Button';
import { SaveButton } from '../buttons/SaveButton';
import { Spacer } from '../layout/Spacer';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { CenteredLoading } from '../screens/CenteredLoading';
import { FloatingBackButton } from '../screens/FloatingBackButton';
import { ModalFullScreen } from '../screens/ModalFullScreen';
import { Screen } from '../screens/Screen';
import { ScreenHeader } from '../screens/ScreenHeader';
import { ScreenSection } from '../screens/ScreenSection';
import { B1 } from '../typography/texts';
import { Specimen } from './Specimen';

/**
 * The height gives a screen that fills its parent something to fill, and overflow hidden keeps
 * longer content inside the border. The picture style is a coloured area that stands in for an
 * image.
 */
const styles = themedStyleSheet({
  frame: ['border', 'bcolorPrimaryBorder', { height: 260, overflow: 'hidden' }],
  picture: ['bgDone', 'flexContainer'],
});

/**
 * One frame per sample, so that each screen has bounds of its own.
 */
const Frame = ({ children }: { children: ReactNode }) => (
  <Spacer containerStyle={styles.frame}>{children}</Spacer>
);

/**
 * An element and not a component: it takes no props, and React can place the same element in
 * several spots, as the scrolling sample does four times.
 */
const text = (
  <ScreenSection>
    <B1>What the screen is about stands here, away from its sides.</B1>
  </ScreenSection>
);

export function ScreensPage() {
  // The scrolling sample repeats the text and ends with a button, so that the content outgrows the
  // 260 of the frame and the button is reached by scrolling. In the last frame the back button
  // comes after the coloured area, as later siblings are drawn over earlier ones. The SaveButtons
  // and the Accept button have no handlers, since their place in the layout is what is shown.
  return (
    <>
      <Specimen name="ScreenHeader">
        <ScreenHeader title="Settings" />
        <ScreenHeader back border title="With a line below" titleType="H3" />
        <ScreenHeader back centerTitle extra={<SaveButton />} title="Centred" titleType="H3" />
        <ScreenHeader
          back
          extra={<SaveButton />}
          shadow
          title="A title that is too long for its line"
          titleType="H3"
        />
      </Specimen>
      <Specimen name="Screen">
        <Frame>
          <Screen>
            <ScreenHeader back title="Wallet" />
            {text}
          </Screen>
        </Frame>
      </Specimen>
      <Specimen name="Screen, loading, secondary">
        <Frame>
          <Screen background="secondary" loading>
            <ScreenHeader back title="Wallet" />
            {text}
          </Screen>
        </Frame>
      </Specimen>
      <Specimen name="Screen, scrolling">
        <Frame>
          <Screen scroll>
            <ScreenHeader title="Terms" />
            {text}
            {text}
            {text}
            {text}
            <Button horizontal="L" top="M" type="action">
              Accept
            </Button>
          </Screen>
        </Frame>
      </Specimen>
      <Specimen name="ModalFullScreen">
        <Frame>
          <ModalFullScreen back extra={<SaveButton text="Done" />} title="New group">
            {text}
          </ModalFullScreen>
        </Frame>
      </Specimen>
      <Specimen name="CenteredLoading">
        <CenteredLoading />
      </Specimen>
      <Specimen name="FloatingBackButton">
        <Frame>
          <Spacer containerStyle={styles.picture} />
          <FloatingBackButton light shadow />
        </Frame>
      </Specimen>
    </>
  );
}
