import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { SpacingProps } from './getSpacingStylesNext';
import { Spacer } from './Spacer';

export interface WithSpacerProps extends Omit<SpacingProps, 'space'> {
  /**
   * The style of the box that the spacing props put around the component, which fills its parent
   * across unless this says otherwise. Without a spacing prop there is no such box.
   */
  containerStyle?: StyleProp<ViewStyle>;
}

const STRETCHED: ViewStyle = { alignSelf: 'stretch' };

/** A component made of a function. */
interface Drawing<Props> {
  (props: Props): ReactNode;
  displayName?: string;
}

/**
 * Gives a component the spacing props. It is called, not drawn as a component within another: each post of a
 * feed has a dozen of these.
 */
export function withSpacer<Props extends object>(draw: Drawing<Props>) {
  function WithSpacer({
    top,
    left,
    right,
    bottom,
    horizontal,
    vertical,
    containerStyle = STRETCHED,
    ...others
  }: Props & WithSpacerProps) {
    // What is left after the spacing props is what the component itself takes.
    const drawn = draw(others as unknown as Props);
    if (!(top || left || right || bottom || horizontal || vertical)) return drawn;
    return (
      <Spacer {...{ top, left, right, bottom, horizontal, vertical, containerStyle }}>
        {drawn}
      </Spacer>
    );
  }
  WithSpacer.displayName = `withSpacer(${draw.displayName ?? draw.name})`;
  return WithSpacer;
}
