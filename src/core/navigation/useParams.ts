import { useRoute } from '@react-navigation/native';
import type { ParamsOf, RouteName } from './routes';

const none = {};

/** What the screen was opened with. The name only tells the type. */
export const useParams = <Name extends RouteName>(_name: Name): ParamsOf<Name> =>
  (useRoute().params ?? none) as ParamsOf<Name>;
