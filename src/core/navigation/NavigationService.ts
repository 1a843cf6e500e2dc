import type {
  NavigationAction,
  NavigationContainerRef,
  NavigationState,
  ParamListBase,
  PartialState,
} from '@react-navigation/native';
import { authRoutes, type ParamsOf, type RouteName } from './routes';

type Container = NavigationContainerRef<ParamListBase>;

/** Moves after which no compulsory survey is asked for: they lead to one, or start the check. */
const withoutSurveyCheck: readonly RouteName[] = [
  'SurveyDetail',
  'Survey',
  'SurveyList',
  'ActivityDetail',
  'Home',
  'SurveyActivityParticipation',
  'Instructor',
  'UnitDetail',
  'InstructorMessage',
  'CommentsMain',
  'CommentsComment',
  'PostOrCommentWrite',
];

let container: Container | null = null;
let notificationClicked = false;
let afterMove = async (): Promise<void> => {};
const routeListeners: ((route: string | undefined) => void)[] = [];

/** Asked for while the navigator was still being fetched. */
let waiting: NavigationAction[] = [];

/** Actions are written out here: the first page does without the navigator's code. */
function dispatch(
  type: 'NAVIGATE' | 'PUSH' | 'REPLACE' | 'RESET',
  payload: object,
  target?: string,
): void {
  const action = { type, payload, target };
  if (container?.isReady()) container.dispatch(action);
  else waiting.push(action);
}

/** The key of that stack's own state, if it is the one in front and has been drawn. */
function stackInFront(name: 'Auth' | 'App'): string | undefined {
  const root = container?.isReady() ? container.getRootState() : undefined;
  const route = root?.routes[root.index];
  return route?.name === name ? route.state?.key : undefined;
}

/** Moves between screens for code that is no screen itself. */
export const NavigationService = {
  setTopLevelNavigator(ref: Container | null): void {
    container = ref;
    ref?.addListener('state', () => {
      const route = NavigationService.getActiveScreen();
      routeListeners.forEach((listener) => listener(route));
    });
  },

  /** The navigator is there: goes where somebody wanted to go before. */
  catchUp(): void {
    const actions = waiting;
    waiting = [];
    actions.forEach((action) => container?.dispatch(action));
  },

  /** Hears of the screen in front whenever the user moves. */
  onRouteChange(listener: (route: string | undefined) => void): void {
    routeListeners.push(listener);
  },

  /** Runs after every move but those that lead to a survey or start the check themselves. */
  onMove(check: () => Promise<void>): void {
    afterMove = check;
  },

  /** A key with `fromPush` opens the screen in a new copy of its stack, above all that is shown. */
  async navigate<R extends RouteName>(
    name: R,
    params?: ParamsOf<R>,
    key: string | number | null = null,
    fromPush = false,
  ): Promise<void> {
    const stack = (authRoutes as readonly string[]).includes(name) ? 'Auth' : 'App';
    if (key !== null && fromPush) {
      const target = { screen: name, params: { ...params, fromPush: true } };
      dispatch('PUSH', { name: stack, params: target });
    } else {
      const inFront = stackInFront(stack);
      const target = { screen: name, params, pop: true };
      // Only the stack itself asks the screens that it closes whether they may go.
      if (inFront) dispatch('NAVIGATE', { name, params, pop: true }, inFront);
      else dispatch('NAVIGATE', { name: stack, params: target, pop: true });
    }
    if (withoutSurveyCheck.includes(name)) return;
    await afterMove();
  },

  /** Answers whether there was anywhere to go back to. */
  goBack(): boolean {
    if (!container?.canGoBack()) return false;
    container.goBack();
    return true;
  },
  goBackAndNavigate<R extends RouteName>(name: R, params?: ParamsOf<R>): void {
    NavigationService.goBack();
    void NavigationService.navigate(name, params);
  },
  doubleGoBackAndNavigate<R extends RouteName>(name: R, params?: ParamsOf<R>): void {
    NavigationService.doubleGoBack();
    void NavigationService.navigate(name, params);
  },
  doubleGoBack(): void {
    NavigationService.goBack();
    NavigationService.goBack();
  },
  replace(name: 'Auth' | 'App', params: { screen: RouteName; params?: object }): void {
    dispatch('REPLACE', { name, params });
  },
  push<R extends RouteName>(name: R, params?: ParamsOf<R>): void {
    dispatch('PUSH', { name, params });
  },
  reset(state: PartialState<NavigationState>): void {
    dispatch('RESET', state);
  },

  getActiveScreen: (): string | undefined =>
    container?.isReady() ? container.getCurrentRoute()?.name : undefined,

  getNotificationClicked: (): boolean => notificationClicked,
  setNotificationClicked(flag: boolean): void {
    notificationClicked = flag;
  },
};
