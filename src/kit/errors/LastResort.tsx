import { Component, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000' },
  text: { padding: 16, color: '#fff', fontSize: 16 },
  button: { padding: 16, color: '#fff', fontSize: 16, textDecorationLine: 'underline' },
});

/**
 * Stands where even the theme, the texts or the log have failed, and so uses none of them: without it
 * the page would stay blank.
 */
export class LastResort extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <View style={styles.page}>
        <Text style={styles.text}>The app could not start.</Text>
        <Text
          accessibilityRole="button"
          onPress={() => this.setState({ hasFailed: false })}
          style={styles.button}
        >
          Try again
        </Text>
      </View>
    );
  }
}
