import type {
  NavigationAction,
  NavigationContainerRef,
  NavigationState,
  ParamListBase,
  PartialState,
} from '@react-navigation/native';
import { isHeld, isOwed, leaveHeld } from './held';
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
  type: 'NAVIGATE' | 'PUSH' | 'POP' | 'RESET',
  payload: object,
  target?: string,
): void {
  const action = { type, payload, target };
  if (container?.isReady()) container.dispatch(action);
  else waiting.push(action);
}

type State = NavigationState | PartialState<NavigationState>;
type Route = State['routes'][number];

const rootState = () => (container?.isReady() ? container.getRootState() : undefined);

/** That stack's own state, if it is the one in front and has been drawn. */
function stackInFront(name: 'Auth' | 'App'): State | undefined {
  const root = rootState();
  const route = root?.routes[root.index];
  return route?.name === name ? route.state : undefined;
}

/** A route and the screens inside it. */
const keysIn = ({ key = '', state }: Route): string[] => [
  key,
  ...((state?.routes as readonly Route[] | undefined) ?? []).flatMap(keysIn),
];

/** The screens that a return to the topmost one of that name closes. */
function keysAbove(name: RouteName, stack?: State): string[] {
  const routes = (stack?.routes ?? []) as readonly Route[];
  const found = routes.findLastIndex((route) => route.name === name);
  return found < 0 ? [] : routes.slice(found + 1).flatMap(keysIn);
}

/** Whether a return there would close what is held, or put what is written there to another use. */
function wouldTake(name: RouteName, stack?: State): boolean {
  const above = keysAbove(name, stack);
  const returnsTo = stack?.routes.findLast((route) => route.name === name)?.key;
  return above.some(isHeld) || (above.length > 0 && isHeld(returnsTo));
}

function move(stack: 'Auth' | 'App', name: RouteName, params?: object): void {
  const inFront = stackInFront(stack)?.key;
  const target = { screen: name, params, pop: true };
  // Only the stack itself asks the screens that it closes whether they may go.
  if (inFront) dispatch('NAVIGATE', { name, params, pop: true }, inFront);
  else dispatch('NAVIGATE', { name: stack, params: target, pop: true });
}

/** Closes what has opened above a screen that holds something; answers whether there is one. */
function returnToHeld(): boolean {
  const routes = (rootState()?.routes ?? []) as readonly Route[];
  const place = routes.findLastIndex((route) => keysIn(route).some(isHeld));
  if (place < 0) return false;
  const above = routes.length - 1 - place;
  if (above) dispatch('POP', { count: above }, rootState()!.key);
  const stack = routes[place]!.state;
  const screens = (stack?.routes ?? []) as readonly Route[];
  const count = screens.length - 1 - screens.findLastIndex((one) => keysIn(one).some(isHeld));
  if (count) dispatch('POP', { count }, stack!.key);
  return true;
}

/** Everything else stands on the first screen: a move there closes it all, if the user lets it. */
function goHome(params?: object): void {
  const root = rootState();
  const first = root?.routes.findIndex(({ name }) => name === 'App') ?? -1;
  const above = first < 0 ? [] : root!.routes.slice(first + 1);
  const stack = root?.routes[first]?.state;
  const screens = (stack?.routes ?? []) as readonly Route[];
  // A first sign-in begins with another screen, and the home takes the place of that too.
  const isMissing = screens.length > 0 && !screens.some(({ name }) => name === 'Home');
  const inStack = isMissing ? screens.flatMap(keysIn) : keysAbove('Home', stack);
  const closed = [...above.flatMap(keysIn), ...inStack];
  const owed = closed.find(isOwed);
  if (owed !== undefined) {
    returnToHeld();
    return leaveHeld([owed], () => undefined);
  }
  leaveHeld(closed, () => {
    if (above.length) dispatch('POP', { count: above.length }, root!.key);
    if (isMissing) dispatch('RESET', { index: 0, routes: [{ name: 'Home', params }] }, stack!.key);
    else move('App', 'Home', params);
  });
}

/** Moves between screens for code that is no screen itself. */
export const NavigationService = {
  /** Answers what ends it. A new root view may come before the old one has gone. */
  setTopLevelNavigator(ref: Container): () => void {
    container = ref;
    const stop = ref.addListener('state', () => {
      const route = NavigationService.getActiveScreen();
      routeListeners.forEach((listener) => listener(route));
    });
    return () => {
      stop();
      if (container === ref) container = null;
    };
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

  /**
   * A key with `fromPush` opens the screen in a new copy of its stack, above all that is shown; so
   * does a return that would close a screen which holds something, or use it for something else.
   */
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
    } else if (name === 'Home') {
      goHome(params);
    } else if (wouldTake(name, stackInFront(stack))) {
      dispatch('PUSH', { name: stack, params: { screen: name, params } });
    } else {
      move(stack, name, params);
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
  /**
   * For a screen whose own way back leads to the start: from above something that is held it leads
   * there. Answers whether it did.
   */
  returnToHeld,
  /** Takes the place of all that is open: a link or a push may have opened a stack above another. */
  replace(name: 'Auth' | 'App', params: { screen: RouteName; params?: object }): void {
    dispatch('RESET', { index: 0, routes: [{ name, params }] });
  },
  /** Closes every stack that the one in front covers. */
  closeCovered(): void {
    const root = rootState();
    if (!root?.index) return;
    dispatch('RESET', { ...root, index: 0, routes: [root.routes[root.index]] }, root.key);
  },
  push<R extends RouteName>(name: R, params?: ParamsOf<R>): void {
    dispatch('PUSH', { name, params });
  },
  reset(state: PartialState<NavigationState>): void {
    dispatch('RESET', state);
  },

  /** Whether the screen in front holds something that nothing may cover by itself. */
  isHeld: (): boolean =>
    isHeld(container?.isReady() ? container.getCurrentRoute()?.key : undefined),

  getActiveScreen: (): string | undefined =>
    container?.isReady() ? container.getCurrentRoute()?.name : undefined,

  getNotificationClicked: (): boolean => notificationClicked,
  setNotificationClicked(flag: boolean): void {
    notificationClicked = flag;
  },
};
