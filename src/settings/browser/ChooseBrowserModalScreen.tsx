import { useWindowDimensions } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { FitScrollView } from '@/kit/screens/FitScrollView';
import { ModalContainer } from '@/kit/sheets/ModalContainer';
import { ChooseBrowser } from './ChooseBrowser';

const styles = themedStyleSheet({
  sheet: ['bgPrimaryBackgroundHighlight', 'alignSelfCenterMaxWidth'],
});

/** Asks for the browser before the first link to another site opens. */
export default function ChooseBrowserModalScreen({
  navigation,
  route,
}: RouteScreenProps<'ChooseBrowserModal'>) {
  const { height } = useWindowDimensions();
  const onSelected = () => {
    // The member has closed the sheet meanwhile, and does not want the link.
    if (!navigation.isFocused()) return;
    navigation.goBack();
    route.params?.onSelected?.();
  };
  return (
    <ModalContainer
      contentContainer={styles.sheet}
      marginTop={height / 3}
      onPressBack={() => navigation.goBack()}
      title={serviceLocator.i18n.t('settings.chooseBrowser')}
    >
      <FitScrollView>
        <ChooseBrowser onSelected={onSelected} />
      </FitScrollView>
    </ModalContainer>
  );
}
