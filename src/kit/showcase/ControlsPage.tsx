/*
 * Shows the small controls of the kit, wired to live state so that they can be pressed. A single
 * boolean feeds the switches, the toggles and the check box; pressing one of the wired controls
 * redraws the others with the new value. The remaining blocks hold no state of the page.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { CheckBox } from '../controls/CheckBox';
import { DismissKeyboard } from '../controls/DismissKeyboard';
import { Divider } from '../controls/Divider';
import { LabeledComponent } from '../controls/LabeledComponent';
import { Switch } from '../controls/Switch';
import { Toggle } from '../controls/Toggle';
import { InputContainer } from '../inputs/InputContainer';
import { Row } from '../layout/Row';
import { ModalContainer } from '../sheets/ModalContainer';
import { Link } from '../text/Link';
import { B1 } from '../typography/texts';
import { Specimen } from './Specimen';

/**
 * Gives the modal header a back handler that leaves the sample where it is. At module level it
 * stays the same function across renders.
 */
const ignorePress = () => undefined;

export function ControlsPage() {
  // The plain controls pass their new value straight to setOn, while the reversed ones ignore it
  // and negate isOn. With isOn true a reversed switch shows false; pressing it sets isOn to false,
  // and it then shows true. The switch labelled Fixed has neither state nor handler and stays on.
  const [isOn, setOn] = useState(true);
  // The modal sits in a View 240 high, which gives it a bounded area inside the page. The field in
  // the DismissKeyboard block gets no value and no handler, so its text is not known to the page.
  return (
    <>
      <Specimen name="Switch and Toggle: on, off, not to be pressed">
        <Row align="centerBetween" bottom="M">
          <Switch accessibilityLabel="Data saver" onChange={setOn} value={isOn} />
          <Switch accessibilityLabel="The reverse" onChange={() => setOn(!isOn)} value={!isOn} />
          <Switch accessibilityLabel="Fixed" value />
        </Row>
        <Row align="centerBetween">
          <Toggle accessibilityLabel="Data saver" onValueChange={setOn} value={isOn} />
          <Toggle
            accessibilityLabel="The reverse"
            onValueChange={() => setOn(!isOn)}
            value={!isOn}
          />
        </Row>
      </Specimen>
      <Specimen name="CheckBox">
        <CheckBox
          accessibilityLabel="Terms"
          checked={isOn}
          onPress={() => setOn(!isOn)}
          title={
            <B1>
              I accept the <Link url="https://example.com/terms">terms</Link>, and what follows from
              them
            </B1>
          }
        />
      </Specimen>
      <Specimen name="LabeledComponent">
        <LabeledComponent label="Balance">
          <B1>12.35m tokens</B1>
        </LabeledComponent>
      </Specimen>
      <Specimen name="Divider">
        <Divider />
      </Specimen>
      <Specimen name="DismissKeyboard: a tap beside the field leaves it">
        <DismissKeyboard>
          <B1 bottom="M">Beside the field</B1>
          <InputContainer placeholder="Name" />
        </DismissKeyboard>
      </Specimen>
      <Specimen name="ModalContainer">
        <View style={{ height: 240 }}>
          <ModalContainer marginTop={8} onPressBack={ignorePress} title="Verify your number">
            <B1 horizontal="L">The content of the screen</B1>
          </ModalContainer>
        </View>
      </Specimen>
    </>
  );
}
