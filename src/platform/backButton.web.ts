import type {
  NavigationContainerRefWithCurrent,
  NavigationState,
  ParamListBase,
} from '@react-navigation/native';
import { sumBy } from 'es-toolkit/math/sumBy';

type Navigation = NavigationContainerRefWithCurrent<ParamListBase>;

/** What the member closes has left the screen by then, in milliseconds. */
const CLOSING_TIME = 800;

const listeners: (() => boolean)[] = [];
let navigation: Navigation | undefined;

// The history has an entry for each step back that the app can take, each with its number: the browser's
// button goes to the one before, and leaves the app from the first. What a reloaded page had open is gone.
let entries: number = history.state?.steps ?? 0;
/** How many steps the member has taken back that the app still counts, as what they close is on its way out. */
let closing = 0;
/** Whether the app itself is on its way back to the right entry. */
let isReturning = false;
let settling = 0;

/**
 * Asks the listener when the member presses the browser's back button, or the Escape key, which closes there what
 * the back button closes on a phone. The latest one is asked first, and one that answers true has dealt with it.
 * Returns how to stop listening.
 */
export function onBackPress(listener: () => boolean): () => void {
  // When the key comes up, as React Native Web's own modals do: theirs is the last word on it.
  if (listeners.length === 0) window.addEventListener('keyup', closeWithEscape);
  listeners.push(listener);
  followSteps();
  return () => {
    listeners.splice(listeners.lastIndexOf(listener), 1);
    if (listeners.length === 0) window.removeEventListener('keyup', closeWithEscape);
    followSteps();
  };
}

const askListeners = () => listeners.findLast((listener) => listener()) !== undefined;

function closeWithEscape({ key }: KeyboardEvent): void {
  if (key === 'Escape') askListeners();
}

/** Closes screens with the browser's back button. */
export function closeScreensWithBackButton(ref: Navigation): void {
  navigation = ref;
  navigation.addListener('state', followSteps);
  window.addEventListener('popstate', followHistory);
  followSteps();
}

function followHistory({ state }: PopStateEvent): void {
  const entry: number = state?.steps ?? 0;
  if (!isReturning) {
    for (; entries > entry; entries--) goBack();
    closing = countSteps() - entry;
  }
  isReturning = false;
  entries = entry;
  followSteps();
}

function goBack(): void {
  if (askListeners()) return;
  if (navigation?.current?.canGoBack()) navigation.goBack();
  // The entry was one too many.
  else history.back();
}

/** A new step has its entry at once, as the member may go back at once. Entries too many can wait. */
function followSteps(): void {
  const steps = countSteps();
  closing = Math.max(0, Math.min(closing, steps - entries));
  while (!isReturning && entries < steps - closing) history.pushState({ steps: ++entries }, '');
  clearTimeout(settling);
  settling = window.setTimeout(settle, CLOSING_TIME);
}

function settle(): void {
  closing = 0;
  const surplus = entries - countSteps();
  if (surplus < 0) followSteps();
  if (surplus <= 0 || isReturning) return;
  isReturning = true;
  history.go(-surplus);
}

const countSteps = () => listeners.length + countScreens(navigation?.current?.getRootState());

/** Those that can be closed one after the other, in all navigators that the way back leads through. */
function countScreens(state: Partial<NavigationState> | undefined): number {
  if (!state) return 0;
  const { index = 0, history: visits, routes = [] } = state;
  const visited = new Set((visits as { key?: string }[] | undefined)?.map(({ key }) => key));
  // Tabs remember where the member came from.
  const way = visits ? routes.filter(({ key }) => visited.has(key)) : routes.slice(0, index + 1);
  return sumBy(way, (route) => 1 + countScreens(route.state as typeof state)) - 1;
}
