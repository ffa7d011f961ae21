declare module 'react-native-web/dist/exports/View' {
  export { View as default } from 'react-native';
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
