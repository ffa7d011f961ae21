import { Spacer, type SpacerProps } from '../layout/Spacer';

/** A block of a screen, away from its sides. */
export function ScreenSection(props: SpacerProps) {
  return <Spacer horizontal="L" {...props} />;
}
