import {
  CommonActions,
  StackActions,
  type NavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  type PartialState,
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

const dispatch: Container['dispatch'] = (action) => {
  if (container?.isReady()) container.dispatch(action);
};

/** Moves between screens for code that is no screen itself. */
export const NavigationService = {
  setTopLevelNavigator(ref: Container | null): void {
    container = ref;
    ref?.addListener('state', () => {
      const route = NavigationService.getActiveScreen();
      routeListeners.forEach((listener) => listener(route));
    });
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
      dispatch(StackActions.push(stack, target));
    } else {
      const target = { screen: name, params, pop: true };
      dispatch(CommonActions.navigate(stack, target, { pop: true }));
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
    dispatch(StackActions.replace(name, params));
  },
  push<R extends RouteName>(name: R, params?: ParamsOf<R>): void {
    dispatch(StackActions.push(name, params));
  },
  reset(state: PartialState<NavigationState>): void {
    dispatch(CommonActions.reset(state));
  },

  getActiveScreen: (): string | undefined =>
    container?.isReady() ? container.getCurrentRoute()?.name : undefined,

  getNotificationClicked: (): boolean => notificationClicked,
  setNotificationClicked(flag: boolean): void {
    notificationClicked = flag;
  },
};
