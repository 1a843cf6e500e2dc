import { ActivityIndicator } from 'react-native';
import { Colors } from '../../ui';

export function LoadingModal() {
  return <ActivityIndicator size={30} color={Colors.indicatorInModalColor} />;
}
