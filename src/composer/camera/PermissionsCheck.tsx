/*
 * Stands between the member and the camera screen. It reads the permissions at the mount and
 * whenever the app comes into or goes out of use, then shows the children, a request or the way to
 * the settings. The camera's permission alone decides this; the microphone's is passed down
 * through the context, so the children have to cope with a missing one.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { IS_IOS, TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1 } from '@/kit/typography/texts';
import {
  type CameraPermissions,
  getCameraPermissions,
  openAppSettings,
  requestCameraPermissions,
} from '@/platform/cameraPermissions';
import { useIsAppInUse } from '@/platform/useIsAppInUse';

import { PermissionsContext } from './PermissionsContext';

const styles = themedStyleSheet({
  page: ['flexContainer', 'centered', 'padding4x', { gap: 20 }],
});

/** Shows the camera once the member lets the app use it. */
export function PermissionsCheck({ children }: { children: ReactNode }) {
  // Undefined until the first answer, and the view stays empty for that long, so no notice flashes
  // up before a granted camera.
  const [permissions, setPermissions] = useState<CameraPermissions>();
  // A ref, because the answer to an earlier check has to see the present value, not that of its
  // render.
  const isAsked = useRef(false);
  const isInUse = useIsAppInUse();
  const ask = useCallback(async () => {
    // Set before the wait: the system's dialog may itself change whether the app is in use, and
    // the check that follows must not ask again.
    isAsked.current = true;
    setPermissions(await requestCameraPermissions());
  }, []);
  useEffect(() => {
    // They may come back from the settings.
    void getCameraPermissions().then((known) => {
      setPermissions(known);
      // The microphone comes first in the pair, the camera second.
      const [microphone, camera] = known;
      // Whoever took a picture for their channel was asked for the camera alone. Their clips would stay silent.
      const isHalfAsked = camera === 'granted' && microphone === 'not-determined';
      if (isHalfAsked && !isAsked.current) void ask();
    });
  }, [isInUse, ask]);
  const request = useSingleTap(ask);

  if (!permissions) return <View />;
  const [, camera] = permissions;
  if (camera === 'granted') {
    return <PermissionsContext value={permissions}>{children}</PermissionsContext>;
  }
  const { i18n } = serviceLocator;
  // The system can still be asked, so the button brings up its dialog. The answer goes into the
  // state and picks the next view.
  if (camera === 'not-determined') {
    return (
      <View style={styles.page}>
        <Notice>{i18n.t('capture.allowVelms', { TENANT })}</Notice>
        <Button align="center" onPress={request} size="small" type="action">
          {i18n.t('continue')}
        </Button>
        {!IS_IOS && <BackLink />}
      </View>
    );
  }
  // Any other state of the camera ends here, where the way on leads through the settings. Coming
  // back runs the check again.
  return (
    <View style={styles.page}>
      <Notice onPress={openAppSettings}>{i18n.t('capture.blockedVelms')}</Notice>
      <Button align="center" onPress={openAppSettings} size="small" type="action">
        {i18n.t('moreScreen.settings')}
      </Button>
      <BackLink />
    </View>
  );
}

function Notice(props: { children: string; onPress?: () => void }) {
  return <B1 align="center" color="white" {...props} />;
}

function BackLink() {
  const navigation = useNavigation();
  return (
    <B1 color="white" onPress={() => navigation.goBack()}>
      {serviceLocator.i18n.t('back')}
    </B1>
  );
}
