import { StyleSheet } from 'react-native';

export const playerStyle = StyleSheet.create({
  /** Of the player, and of all that stands in its place. */
  box16to9: {
    width: '100%',
    aspectRatio: 16 / 9,
    backgroundColor: 'black',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
