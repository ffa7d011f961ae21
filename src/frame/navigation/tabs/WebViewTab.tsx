import { Column } from '@/kit/layout/Column';
import { Topbar } from '@/kit/topbar/Topbar';
import type { RouteScreenProps } from '../routes';
import { screenOrEmpty } from '../screenOrEmpty';

/** A page of a tenant's web site as a tab. */
export default function WebViewTab(props: RouteScreenProps<'WebView'>) {
  const WebViewScreen = screenOrEmpty('WebView');
  return (
    <Column flex>
      <Topbar navigation={props.navigation} title={props.route.params.title} />
      <WebViewScreen {...props} />
    </Column>
  );
}
