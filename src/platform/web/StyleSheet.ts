import StyleSheet from 'react-native-web/dist/exports/StyleSheet';

const create = StyleSheet.create as <Styles extends object>(styles: Styles) => Styles;

/** The library writes all styles of a module into the page as it loads. Here each waits for its first use. */
StyleSheet.create = <Styles extends object>(styles: Styles): Styles => {
  const sheet = {} as Styles;
  for (const name of Object.keys(styles) as (keyof Styles)[]) {
    const define = (property: PropertyDescriptor) =>
      Object.defineProperty(sheet, name, { configurable: true, enumerable: true, ...property });
    define({
      get: () => {
        const { [name]: value } = create({ [name]: styles[name] } as Styles);
        define({ value, writable: true });
        return value;
      },
    });
  }
  return sheet;
};

export default StyleSheet;
