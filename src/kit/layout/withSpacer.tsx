import type { ComponentType } from 'react';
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

/** Gives a component the spacing props. */
export function withSpacer<Props extends object>(Component: ComponentType<Props>) {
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
    const component = <Component {...(others as unknown as Props)} />;
    if (!(top || left || right || bottom || horizontal || vertical)) return component;
    return (
      <Spacer {...{ top, left, right, bottom, horizontal, vertical, containerStyle }}>
        {component}
      </Spacer>
    );
  }
  WithSpacer.displayName = `withSpacer(${Component.displayName ?? Component.name})`;
  return WithSpacer;
}
