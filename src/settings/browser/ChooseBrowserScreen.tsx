/*
 * Shows the browser choice as a page; without onSelected, a choice is stored and the page stays
 * open.
 */
import { Screen } from '@/kit/screens/Screen';
import { ChooseBrowser } from './ChooseBrowser';

export default function ChooseBrowserScreen() {
  return (
    <Screen scroll>
      <ChooseBrowser />
    </Screen>
  );
}
