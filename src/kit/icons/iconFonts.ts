/*
 * Ties the key of each icon set to its font file and to the family name under which that file is
 * loaded. `useIconFont` looks both up by key, asks whether the family is there and loads the file
 * under that name if not. The font files are imported by their own paths, which does not bring in
 * the modules with the glyph names.
 */
import Entypo from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Entypo.ttf';
import EvilIcons from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/EvilIcons.ttf';
import Feather from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Feather.ttf';
import FontAwesome from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome.ttf';
import FontAwesome5 from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome5_Solid.ttf';
import Fontisto from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Fontisto.ttf';
import Ionicons from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf';
import MaterialCommunityIcons from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf';
import MaterialIcons from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf';

/** Each font under the family name by which the icon package registers it too, so that it loads once. */
export const ICON_FONTS = {
  material: { family: 'material', file: MaterialIcons },
  'material-community': { family: 'material-community', file: MaterialCommunityIcons },
  ionicon: { family: 'ionicons', file: Ionicons },
  feather: { family: 'feather', file: Feather },
  fontisto: { family: 'Fontisto', file: Fontisto },
  'font-awesome': { family: 'FontAwesome', file: FontAwesome },
  'font-awesome-5': { family: 'FontAwesome5Free-Solid', file: FontAwesome5 },
  evilicon: { family: 'evilicons', file: EvilIcons },
  entypo: { family: 'entypo', file: Entypo },
} as const;

/**
 * The keys, not the families: the two can differ, as with `ionicon` and its family `ionicons`.
 * Code that asks for a loaded font must use `family`.
 */
export type IconFont = keyof typeof ICON_FONTS;
