import { Column } from '@/kit/layout/Column';
import { Topbar } from '@/kit/topbar/Topbar';
import type { RouteScreenProps } from '../routes';
import { getScreen } from '../screens';

/** A page of a tenant's web site as a tab. */
export default function WebViewTab(props: RouteScreenProps<'WebView'>) {
  const WebViewScreen = getScreen('WebView');
  return (
    <Column flex>
      <Topbar navigation={props.navigation} title={props.route.params.title} />
      <WebViewScreen {...props} />
    </Column>
  );
}
