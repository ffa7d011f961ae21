declare module 'react-native-web/dist/exports/View' {
  export { View as default } from 'react-native';
}

declare module 'react-native-web/dist/exports/Pressable' {
  export { Pressable as default } from 'react-native';
}

declare module 'react-native-web/dist/modules/usePressEvents/PressResponder' {
  import type { PressableProps } from 'react-native';

  interface PressConfig extends Pick<PressableProps, 'disabled' | 'onLongPress' | 'onPress'> {
    onPressChange?: (isPressed: boolean) => void;
    onPressStart?: PressableProps['onPressIn'];
    onPressEnd?: PressableProps['onPressOut'];
  }

  export type PressHandlers = Record<
    'onClick' | 'onContextMenu' | 'onKeyDown',
    (event: unknown) => void
  >;

  /** Turns touches, clicks and keys into presses. */
  export default class PressResponder {
    constructor(config: PressConfig);
    configure(config: PressConfig): void;
    getEventHandlers(): PressHandlers;
    /** Forgets the press that is under way. */
    reset(): void;
  }
}

declare module 'react-native-web/dist/modules/useResponderEvents/ResponderSystem' {
  /** Begins to watch all touches, once. */
  export function attachListeners(): void;
  /** Lets an element take part in the choice of who gets a touch. */
  export function addNode(id: object, element: Element, handlers: object): void;
  export function removeNode(id: object): void;
}

declare module 'react-native-web/dist/exports/Text' {
  import type { FunctionComponent, Ref } from 'react';
  import type { TextProps } from 'react-native';

  const Text: FunctionComponent<TextProps & { ref?: Ref<unknown> }>;
  export default Text;
}

declare module 'react-native-web/dist/exports/Text/TextAncestorContext' {
  import type { Context } from 'react';

  /** Whether a text is around the element. */
  const TextAncestorContext: Context<boolean>;
  export default TextAncestorContext;
}

declare module 'react-native-web/dist/exports/StyleSheet' {
  import type { CSSProperties } from 'react';
  import type { StyleProp, StyleSheet, TextStyle } from 'react-native';

  /** Called as a function, it answers the classes and the inline style that draw a style. */
  const StyleSheetOfPage: typeof StyleSheet &
    ((
      style: StyleProp<TextStyle>,
      options: { writingDirection: 'ltr' },
    ) => [className: string, style: CSSProperties | null]);
  export default StyleSheetOfPage;
}

declare module 'react-dom/server' {
  import type { ReactElement } from 'react';

  export function renderToStaticMarkup(element: ReactElement): string;
}
