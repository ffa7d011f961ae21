import { StyleSheet } from 'react-native';

/** The look of lists that are empty. */
export const ComponentsStyle = StyleSheet.create({
  emptyComponentContainer: { alignItems: 'center', justifyContent: 'center' },
  emptyComponentMessage: {
    fontSize: 24,
    fontWeight: '200',
    color: '#888',
    marginVertical: 8,
    textAlign: 'center',
  },
});
