import type { RouteScreenProps } from '../routes';
import { Column } from '@/kit/layout/Column';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { screenOrEmpty } from '../screenOrEmpty';

/** A page of a tenant's web site as a tab. */
export function WebViewTab(props: Partial<RouteScreenProps<'WebView'>>) {
  const WebViewScreen = screenOrEmpty('WebViewScreen');
  return (
    <Column flex>
      <ScreenHeader title={props.route?.params.title} />
      <WebViewScreen {...props} />
    </Column>
  );
}
