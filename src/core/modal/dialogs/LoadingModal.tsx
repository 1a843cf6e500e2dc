import { ActivityIndicator } from 'react-native';
import { Colors } from '../../ui';
import { dialog } from '../dialog';

export const LoadingModal = dialog(
  () => <ActivityIndicator size={30} color={Colors.indicatorInModalColor} />,
  { locked: true },
);
