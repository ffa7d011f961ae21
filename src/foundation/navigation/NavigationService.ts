import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';
import type { RouteArguments, RouteName } from '@/frame/navigation/routes';
import type { ServiceMap } from '../container/ServiceMap';
import { showNotification } from '../toasts/showNotification';

/** Moves between screens for code that is no screen itself. */
export class NavigationService {
  constructor(
    private readonly analytics: Pick<ServiceMap['analytics'], 'onNavigatorStateChange'>,
    readonly navigationRef = createNavigationContainerRef<ParamListBase>(),
  ) {}

  /** Goes back to the screen if it is open below, else opens it. */
  navigate<Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>): void {
    this.dispatch(CommonActions.navigate(name, params, { pop: true }));
  }

  /** Opens a new screen, also on top of one with the same name. */
  push<Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>): void {
    this.dispatch(StackActions.push(name, params));
  }

  dispatch(action: NavigationAction | ((state: NavigationState) => NavigationAction)): void {
    this.assertReady();
    this.navigationRef.dispatch(action);
  }

  /** Whether the app that is open has the screen: a build may lack some. */
  has(screen: RouteName): boolean {
    const app = this.navigationRef.getRootState()?.routes.find(({ name }) => name === 'App');
    return Boolean(app?.state?.routeNames?.includes(screen));
  }

  /** Tells the member who has tapped what leads nowhere in this build. */
  onUnhandledAction({ type }: Pick<NavigationAction, 'type'>): void {
    if (type === 'PUSH' || type === 'NAVIGATE') showNotification('This is not available yet');
  }

  /** Closes the current screen, if there is one to go back to. */
  goBack(): void {
    if (this.navigationRef.current?.canGoBack()) {
      this.navigationRef.goBack();
    }
  }

  /** The route in view, inside all the navigators around it; nothing before the first screen shows. */
  getCurrentState() {
    return this.navigationRef.current?.getCurrentRoute();
  }

  /** Tells the analytics which screen is in view. */
  onStateChange(): void {
    const route = this.getCurrentState();
    this.analytics.onNavigatorStateChange(route?.name, route?.params);
  }

  private assertReady(): void {
    if (!this.navigationRef.isReady()) {
      throw new Error('[NavigationService] Navigation is not ready');
    }
  }
}
