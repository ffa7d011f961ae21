/*
 * Shows the input components with live state, so that typing, focus and date choice can be tried
 * by hand. Most fields are controlled: the page holds the value, passes it down and takes the
 * change back through the setter. The floating inputs work differently and are shown and hidden
 * through refs from the buttons around them.
 */
import { useRef, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Button } from '../buttons/Button';
import { DatePickerInput } from '../inputs/DatePickerInput';
import { InputContainer } from '../inputs/InputContainer';
import { PasswordInput } from '../inputs/PasswordInput';
import { TagsInput } from '../inputs/TagsInput';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { PhoneInput } from '../phone/PhoneInput';
import { FloatingInput, type FloatingInputControls } from '../sheets/FloatingInput';
import { Specimen } from './Specimen';

/**
 * Themed styles for the text of the TagsInput, which takes them through textStyle.
 */
const styles = themedStyleSheet({ post: ['colorPrimaryText', 'fontL'] });

/**
 * The phone field must be given a change handler, yet the page has no use for the number and keeps
 * none.
 */
const ignoreText = () => undefined;

export function InputsPage() {
  // Starts with a mention and a hashtag, so the field has something to mark before anyone types.
  const [post, setPost] = useState('Met @grace at the #conference');
  const [name, setName] = useState('ada');
  // Kept as a string although the field is numeric. The empty start lets the "0" of
  // placeholderText show.
  const [amount, setAmount] = useState('');
  // This field exchanges its date as text, in keeping with the ISOString format it is given,
  // whereas the stand-alone picker below works with a Date. The two values are not
  // interchangeable.
  const [birthday, setBirthday] = useState('1985-12-10');
  // Undefined until the picker confirms a day, which shows the picker with nothing chosen.
  const [day, setDay] = useState<Date>();
  const [password, setPassword] = useState('');
  // Follows the focus of the password field. The validator needs focus and some text: focusing the
  // empty field shows nothing, typing one letter brings it up, and leaving the field hides it
  // while the password stays.
  const [isChoosing, setChoosing] = useState(false);
  // Both refs are null until their FloatingInput has mounted, hence the optional calls in the
  // press handlers. Each input needs a ref of its own, or a button would open or close the wrong
  // one.
  const beside = useRef<FloatingInputControls>(null);
  const under = useRef<FloatingInputControls>(null);
  // The Email field has a fixed value and no change handler, because it is there to show a long
  // error. The tooltip colour is looked up on each render, so a redraw picks up the current one.
  return (
    <>
      <Specimen name="InputContainer: with a hint, empty, with an error, optional">
        <InputContainer
          hint="Letters and digits"
          info="Others find you by this name. You can change it once a month."
          noBottomBorder
          onChangeText={setName}
          placeholder="Username"
          value={name}
        />
        <InputContainer
          inputType="number"
          noBottomBorder
          onChangeText={setAmount}
          placeholder="Amount"
          placeholderText="0"
          value={amount}
        />
        <InputContainer
          error="There is no member with this address, or it has not been confirmed"
          noBottomBorder
          placeholder="Email"
          value="ada@example"
        />
        <InputContainer multiline optional placeholder="Bio" placeholderText="About you" />
      </Specimen>
      <Specimen name="PasswordInput">
        <PasswordInput
          onBlur={() => setChoosing(false)}
          onChangeText={setPassword}
          onFocus={() => setChoosing(true)}
          showValidator={isChoosing && password !== ''}
          tooltipBackground={serviceLocator.styles.getColor('TertiaryBackground')}
          value={password}
        />
      </Specimen>
      <Specimen name="A day, as a field of a form and by itself">
        <InputContainer
          dateFormat="ISOString"
          inputType="dateInput"
          onChangeText={setBirthday}
          placeholder="Date of birth"
          value={birthday}
        />
        <DatePickerInput date={day} onConfirm={setDay} />
      </Specimen>
      <Specimen name="PhoneInput">
        <PhoneInput accessibilityLabel="Phone number" onChangeText={ignoreText} />
      </Specimen>
      <Specimen name="TagsInput">
        <TagsInput
          accessibilityLabel="Post"
          onChangeText={setPost}
          text={post}
          textStyle={styles.post}
        />
      </Specimen>
      <Specimen name="FloatingInput">
        <Button bottom="S" onPress={() => beside.current?.show()}>
          Submit beside
        </Button>
        <FloatingInput ref={beside} placeholder="Tag">
          <Button left="S" onPress={() => beside.current?.hide()} size="small">
            Add
          </Button>
        </FloatingInput>
        <Button onPress={() => under.current?.show()}>Submit below</Button>
        <FloatingInput ref={under} defaultValue="Book club" submitNewRow title="Edit chat name">
          <Button horizontal="L" onPress={() => under.current?.hide()} top="M" type="action">
            Update
          </Button>
        </FloatingInput>
      </Specimen>
    </>
  );
}
