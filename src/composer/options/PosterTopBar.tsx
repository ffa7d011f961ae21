/*
 * Draws the header shared by the list of options and the screens above it, with an optional text
 * button at the right. It watches the compose store: while a post is being sent, a spinner takes
 * the place of that button.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { DotSpinner } from '@/kit/status/DotSpinner';

import { useComposeContext } from '../store/ComposeContext';

export interface PosterTopBarProps {
  /** In the middle. */
  leftText: string;
  backIconName?: 'close' | 'chevron-left';
  onPressBack: () => void;
  /** Of the button at the right; without it there is none. */
  rightText?: string;
  onPressRight?: () => void;
}

/** The top of every screen with options of a post. */
export const PosterTopBar = observer(function PosterTopBar({
  leftText,
  backIconName = 'close',
  onPressBack,
  rightText,
  onPressRight,
}: PosterTopBarProps) {
  // Stays undefined without a text, which leaves the right side empty.
  const button = rightText && (
    <Button align="center" mode="flat" onPress={onPressRight} type="action">
      {rightText}
    </Button>
  );
  // The hook sits inside the props but runs on every render, so the order of hooks holds. The
  // spinner shows even where there is no button to replace.
  return (
    <ScreenHeader
      back
      backIcon={backIconName}
      centerTitle
      extra={
        useComposeContext()?.posting ? (
          <DotSpinner color={serviceLocator.styles.getColor('SecondaryText')} size={8} />
        ) : (
          button
        )
      }
      onBack={onPressBack}
      title={leftText}
      titleType="H3"
    />
  );
});
