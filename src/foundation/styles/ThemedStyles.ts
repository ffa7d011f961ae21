import { DarkTheme, DefaultTheme, type Theme } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { action, makeObservable, observable } from 'mobx';
import { StyleSheet } from 'react-native';
import { IS_TENANT, TENANT_THEME } from '../config/constants';
import { DARK_THEME, LIGHT_THEME, type ColorName } from './colorTables';
import type { AnyStyle, StyleEntry, StyleItem, StyleName } from './styleNames';
import { buildStyle, updateTheme, type StyleTable } from './styleTable';
import { FONT_FAMILY } from './tokens';

/** 0 is light, 1 is dark. */
export type ThemeNumber = 0 | 1;

type CombinedSheet<Sheet> = {
  [Key in keyof Sheet]: Sheet[Key] extends readonly unknown[] ? StyleEntry : Sheet[Key];
};

/**
 * The theme, and every look that is composed of style names.
 *
 * Screens are built anew when the theme changes. What stays on the screen meanwhile keeps its colours
 * until it gets a new style object: there, read `getColor` in an observer.
 */
export class ThemedStyles {
  /** Observable. */
  theme: ThemeNumber;
  readonly style: StyleTable;
  /** The colours of the navigation container. */
  navTheme: Theme = DarkTheme;
  defaultScreenOptions: NativeStackNavigationOptions = {};
  /** Rises with every change of the theme, for those who keep what they have composed. */
  revision = 0;
  private readonly registered = new Map<StyleName, StyleEntry>();

  constructor(storedTheme?: number) {
    this.theme = (IS_TENANT ? TENANT_THEME : storedTheme) === 0 ? 0 : 1;
    this.style = buildStyle(this.theme === 0 ? LIGHT_THEME : DARK_THEME, this);
    this.generateNavStyle();
    makeObservable(this, { theme: observable, setDark: action, setLight: action });
  }

  /** The styles behind a mix of names and styles, in the same order: later ones win. */
  combine(...items: StyleItem[]): StyleEntry {
    return items.map((item) =>
      typeof item === 'string' && item ? this.style[item] : item,
    ) as StyleEntry;
  }

  /** One style of all that is given, which browsers draw by its class. It keeps the colours of now. */
  register(...items: StyleItem[]): StyleEntry {
    const style = StyleSheet.flatten(this.combine(...items));
    return StyleSheet.create({ style: { ...style } }).style;
  }

  /** The same for a name that many components draw with. */
  getRegistered(name: StyleName): StyleEntry {
    if (!this.registered.has(name)) this.registered.set(name, this.register(name));
    return this.registered.get(name);
  }

  /** A style sheet whose entries may be lists of names and styles. */
  create<Sheet extends Record<string, readonly StyleItem[] | AnyStyle>>(sheet: Sheet) {
    return Object.fromEntries(
      Object.entries(sheet).map(([key, value]) => [
        key,
        Array.isArray(value) ? this.combine(...(value as StyleItem[])) : value,
      ]),
    ) as CombinedSheet<Sheet>;
  }

  setDark(): void {
    this.setTheme(1);
  }

  setLight(): void {
    this.setTheme(0);
  }

  getColor(name: ColorName, theme: ThemeNumber = this.theme): string {
    return (theme === 1 ? DARK_THEME : LIGHT_THEME)[name];
  }

  private setTheme(theme: ThemeNumber): void {
    this.theme = theme;
    this.revision += 1;
    this.registered.clear();
    this.generateNavStyle();
    updateTheme(this.style, this);
  }

  private generateNavStyle(): void {
    const frameworkTheme = this.theme === 0 ? DefaultTheme : DarkTheme;
    const backgroundColor = this.getColor('PrimaryBackground');

    this.navTheme = {
      ...frameworkTheme,
      fonts: {
        regular: { fontFamily: FONT_FAMILY.regular, fontWeight: '400' },
        medium: { fontFamily: FONT_FAMILY.medium, fontWeight: '500' },
        bold: { fontFamily: FONT_FAMILY.bold, fontWeight: '700' },
        heavy: { fontFamily: FONT_FAMILY.black, fontWeight: '900' },
      },
      colors: {
        ...frameworkTheme.colors,
        background: 'transparent',
        text: this.getColor('PrimaryText'),
        primary: this.getColor('Icon'),
      },
    };
    this.defaultScreenOptions = {
      title: '',
      headerStyle: { backgroundColor },
      contentStyle: { backgroundColor },
      animation: 'slide_from_right',
    };
  }
}
