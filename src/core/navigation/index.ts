export { NavigationService } from './NavigationService';
export type { ParamsOf, RouteName } from './routes';
