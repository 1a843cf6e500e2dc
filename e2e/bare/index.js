import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

/** The least page that this platform can show: the app's start is measured against it. */
registerRootComponent(() => <Text>Bare</Text>);
