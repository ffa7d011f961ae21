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
