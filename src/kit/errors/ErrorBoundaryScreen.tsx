import type { ReactNode } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Button } from '../buttons/Button';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { B2, H1, H4 } from '../typography/texts';
import { FailureCatcher } from './FailureCatcher';

const styles = themedStyleSheet({ page: ['flexColumnCentered', 'bgPrimaryBackground'] });
const inMiddle = { alignSelf: 'center' } as const;

export interface ErrorBoundaryScreenProps {
  children?: ReactNode;
  /** For the log and for what is copied. */
  screenName: string;
  /** Of the screen. Where it leads nowhere back, the screen can only start again. */
  navigation?: { canGoBack(): boolean; goBack(): void };
}

/** Takes the place of a screen that fails while it is drawn; the rest of the app goes on. */
export function ErrorBoundaryScreen({
  children,
  screenName,
  navigation,
}: ErrorBoundaryScreenProps) {
  const { i18n } = serviceLocator;
  return (
    <FailureCatcher
      renderFailure={({ copy, restart }) => {
        const canLeave = navigation?.canGoBack() ?? false;
        return (
          <View style={styles.page}>
            <H1 containerStyle={inMiddle} vertical="L">
              {i18n.t('sorry')}
            </H1>
            <H4 containerStyle={inMiddle} vertical="M">
              {i18n.t('errorDisplaying')}
            </H4>
            <B2 align="center" bottom="L" containerStyle={inMiddle} onPress={copy}>
              {`${i18n.t('tapCopyError')}\n${i18n.t('and')}`}
            </B2>
            <Button
              containerStyle={inMiddle}
              mode="solid"
              onPress={canLeave ? () => navigation?.goBack() : restart}
              type="warning"
              vertical="L"
            >
              {i18n.t(canLeave ? 'goback' : 'restart')}
            </Button>
          </View>
        );
      }}
      screenName={screenName}
    >
      {children}
    </FailureCatcher>
  );
}
