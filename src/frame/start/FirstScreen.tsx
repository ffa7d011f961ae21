import { View } from 'react-native';

export default function FirstScreen() {
  return <View style={{ flex: 1, backgroundColor: '#FFD048' }} />;
}
