import { Platform } from 'react-native';
import { designWidth } from '../sizes';

/** The phones' own header bars keep their content off the edge; the browser's doesn't. */
export const headerEdge = Platform.OS === 'web' ? designWidth / 20 : 0;
