/*
 * Shows image loading under the data saver setting, a source that fails, and the states of the
 * download button. The toggle writes to the settings service itself and not to local state, so its
 * effect reaches beyond this page and remains after leaving it.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Toggle } from '../controls/Toggle';
import { DownloadButton } from '../media/DownloadButton';
import SmartImage from '../media/SmartImage';
import { Row } from '../layout/Row';
import { Spacer } from '../layout/Spacer';
import { picture } from './picture';
import { Specimen } from './Specimen';

/**
 * The fixed height gives the picture its box before anything has loaded, and the background shows
 * wherever the image does not cover it.
 */
const styles = StyleSheet.create({
  picture: { height: 180, borderRadius: 8, backgroundColor: '#4C92A4' },
  button: { width: 90, height: 90 },
});

/**
 * The observer wrapper redraws the page when an observable read during render changes;
 * dataSaverMode is read here for both the toggle and the image key.
 */
export const ImagesPage = observer(function ImagesPage() {
  const settings = serviceLocator.resolve('settings');
  // The key turns from "false" to "true" with the setting, which remounts SmartImage and starts it
  // afresh in the new mode. For the download buttons, ?? replaces undefined but keeps 0; with ||
  // both would get the key "waiting" and collide.
  return (
    <>
      <Specimen name="Data saver">
        <Toggle
          accessibilityLabel="Data saver"
          onValueChange={(isOn) => settings.setDataSaverMode(isOn)}
          value={settings.dataSaverMode}
        />
      </Specimen>
      <Specimen name="SmartImage">
        <SmartImage
          key={String(settings.dataSaverMode)}
          contentFit="contain"
          source={picture}
          style={styles.picture}
        />
      </Specimen>
      <Specimen name="SmartImage that cannot be loaded">
        <SmartImage
          ignoreDataSaver
          source={{ uri: 'data:image/png;base64,none' }}
          style={styles.picture}
        />
      </Specimen>
      <Specimen name="DownloadButton: waiting, requested, under way">
        <Row>
          {[undefined, 0, 0.3, 0.8].map((progress) => (
            <Spacer key={progress ?? 'waiting'} containerStyle={styles.button}>
              <DownloadButton onPress={() => undefined} progress={progress} />
            </Spacer>
          ))}
        </Row>
      </Specimen>
    </>
  );
});
