/*
 * Shows the menu rows with their borders, icons, labels and long texts, and the option rows in
 * their selection modes. The radio rows and the check box are driven by state of the page, while
 * the other rows have fixed props. Most rows drop their top border, so that neighbours do not draw
 * a double line.
 */
import { useState } from 'react';

import { MenuItem } from '../menus/MenuItem';
import { MenuItemOption } from '../menus/MenuItemOption';
import { MenuSubtitle } from '../menus/MenuSubtitle';
import { picture } from './picture';
import { Specimen } from './Specimen';

/**
 * Makes a row pressable without leading anywhere. The first avatar row goes without a handler and
 * so shows the plain form.
 */
const ignorePress = () => undefined;
/**
 * Used twice, with a label on one line and then with multiLine, so that cutting and wrapping can
 * be compared on equal text.
 */
const LONG_TITLE = 'Who may write to you, mention you and add you to conversations and groups';

export function MenusPage() {
  // Holds the title of the chosen row itself, and a row is selected when its title equals it. The
  // start value has to be one of the three titles, or no row would be marked.
  const [choice, setChoice] = useState('Everybody');
  // Belongs to the check box row alone; the two check mark rows have a fixed selection and do not
  // react.
  const [isChecked, setChecked] = useState(true);
  // With index > 0 the first radio row (index 0) keeps its top border, and rows 1 and 2 drop
  // theirs. The titles double as keys, so they have to differ.
  return (
    <>
      <Specimen name="MenuItem">
        <MenuSubtitle>Account</MenuSubtitle>
        <MenuItem onPress={ignorePress} title="Password" />
        <MenuItem label="English" noBorderTop onPress={ignorePress} title="Language" />
        <MenuItem noBorderTop onPress={ignorePress} subtitle="2 devices" title="Sessions" />
        <MenuItem leftIcon="settings" noBorderTop onPress={ignorePress} title="Settings" />
        <MenuItem avatar={picture} noBorderTop subtitle="@ada" title="Ada Lovelace" />
        <MenuItem icon="external-link" noBorderTop onPress={ignorePress} title="Help" />
        <MenuItem icon="tune" noBorderTop onPress={ignorePress} reversedIcon title="Filters" />
        <MenuItem noBorderTop onPress={ignorePress} primaryColor="DangerBackground" title="Leave" />
      </Specimen>
      <Specimen name="Long texts: one line, several lines, aligned with the top">
        <MenuItem label="Friends" onPress={ignorePress} title={LONG_TITLE} />
        <MenuItem multiLine noBorderTop onPress={ignorePress} title={LONG_TITLE} />
        <MenuItem
          alignTop
          avatar={picture}
          noBorderTop
          onPress={ignorePress}
          subtitle="A member since the first day, who writes about engines and the numbers in them"
          title="Ada Lovelace"
        />
      </Specimen>
      <Specimen name="MenuItemOption: radio, one disabled">
        {['Everybody', 'Members', 'Nobody'].map((title, index) => (
          <MenuItemOption
            key={title}
            disabled={title === 'Nobody'}
            mode="radio"
            noBorderTop={index > 0}
            onPress={() => setChoice(title)}
            selected={title === choice}
            title={title}
          />
        ))}
      </Specimen>
      <Specimen name="MenuItemOption: check box, check mark">
        <MenuItemOption
          mode="checkbox"
          onPress={() => setChecked(!isChecked)}
          selected={isChecked}
          title="Remember me"
        />
        <MenuItemOption onPress={ignorePress} noBorderTop selected title="Newest first" />
        <MenuItemOption onPress={ignorePress} noBorderTop title="Oldest first" />
      </Specimen>
    </>
  );
}
