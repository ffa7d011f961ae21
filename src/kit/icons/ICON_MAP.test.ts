/*
 * Checks each entry of the icon map against the glyph list that ships with its font, so that a
 * wrong code fails here instead of showing another character.
 */
import { ICON_DEFAULT } from '@/foundation/styles/tokens';

import { ICON_MAP, type IconEntry } from './ICON_MAP';
import type { IconFont } from './iconFonts';

const GLYPH_MAPS: Record<IconFont, string> = {
  material: 'MaterialIcons',
  'material-community': 'MaterialCommunityIcons',
  ionicon: 'Ionicons',
  feather: 'Feather',
  fontisto: 'Fontisto',
  'font-awesome': 'FontAwesome',
  'font-awesome-5': 'FontAwesome5Free',
  evilicon: 'EvilIcons',
  entypo: 'Entypo',
};

const getGlyphs = (font: IconFont) =>
  jest.requireActual<Record<string, number>>(
    `@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/${GLYPH_MAPS[font]}.json`,
  );

test.each(Object.entries<IconEntry>(ICON_MAP))(
  'the glyph of "%s" is in its font',
  (_, { font, name, code }) => {
    // The name is compared too only so that a failure prints it beside the right code. A name the
    // font lacks gives `undefined` and fails as well.
    expect({ name, code }).toEqual({ name, code: getGlyphs(font)[name] });
  },
);

test('there is a default icon', () => {
  expect(ICON_MAP[ICON_DEFAULT].name).toBe('repeat');
});
