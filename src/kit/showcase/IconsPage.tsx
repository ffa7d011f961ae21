/*
 * Shows the icon components in their sizes, states and button forms, then a table of the whole
 * icon set. The sizes and names are read from the token and icon maps when the module loads, so an
 * entry added to either map appears here without a change to the page. The buttons share a handler
 * that does nothing, since their look and press feedback are what is on show.
 */
import { ICON_SIZES } from '@/foundation/styles/tokens';

import { Icon } from '../icons/Icon';
import { ICON_MAP, type IconName } from '../icons/ICON_MAP';
import type { IconSize } from '../icons/iconBoxes';
import { IconButton } from '../icons/IconButton';
import { IconButtonNext } from '../icons/IconButtonNext';
import { IconCircled } from '../icons/IconCircled';
import { IconNext } from '../icons/IconNext';
import { VectorIcon } from '../icons/VectorIcon';
import { Column } from '../layout/Column';
import { Row } from '../layout/Row';
import { B4 } from '../typography/texts';
import { Specimen } from './Specimen';

/**
 * Object.keys is typed as string[], hence the cast, which the compiler takes on trust. The names
 * keep the order of the map and serve as both key and caption in the table.
 */
const ICON_NAMES = Object.keys(ICON_MAP) as IconName[];
/**
 * Drawn twice in one row, first with Icon and then with IconNext, so that the two can be compared
 * size by size. The repeated keys do not clash, because each map call yields an array of its own.
 */
const SIZES = Object.keys(ICON_SIZES) as IconSize[];
/**
 * Lets the buttons be pressed without any effect on the page.
 */
const ignorePress = () => undefined;

export function IconsPage() {
  // In the table each cell is 88 by 64 and the row wraps, so a row 360 wide holds four cells (352)
  // and moves the fifth to the next line. Captions are held to one line, which cuts a long name
  // short and keeps the cells equally high. The disabled IconButtonNext is given no handler.
  return (
    <>
      <Specimen name="Sizes">
        <Row align="centerStart">
          {SIZES.map((size) => (
            <Icon key={size} name="notification" right="M" size={size} />
          ))}
          {SIZES.map((size) => (
            <IconNext key={size} name="notification" right="M" containerStyle={{}} size={size} />
          ))}
        </Row>
      </Specimen>
      <Specimen name="Normal, active, disabled, light, coloured, with a shadow">
        <Row align="centerStart">
          <Icon name="thumb-up" right="M" />
          <Icon active name="thumb-up" right="M" />
          <Icon disabled name="thumb-up" right="M" />
          <Icon light name="thumb-up" right="M" />
          <Icon color="Green" name="thumb-up" right="M" />
          <Icon name="thumb-up" right="M" shadow />
        </Row>
      </Specimen>
      <Specimen name="IconButton: plain, scaling, with a count; IconButtonNext: disabled">
        <Row align="centerStart">
          <IconButton accessibilityLabel="Close" name="close" onPress={ignorePress} right="L" />
          <IconButton
            accessibilityLabel="Like"
            name="thumb-up"
            onPress={ignorePress}
            right="L"
            scale
          />
          <IconButton
            accessibilityLabel="12 comments"
            extra={<B4 left="XS">12</B4>}
            name="chat"
            onPress={ignorePress}
            right="L"
          />
          <IconButtonNext accessibilityLabel="Send" disabled name="send" />
        </Row>
      </Specimen>
      <Specimen name="IconCircled: plain, active, tiny">
        <Row align="centerStart">
          <IconCircled name="menu" right="M" />
          <IconCircled active name="menu" right="M" />
          <IconCircled name="menu" size="tiny" />
        </Row>
      </Specimen>
      <Specimen name="VectorIcon">
        <Row align="centerStart">
          <VectorIcon color="#7D7D82" name="flag" type="material" />
          <VectorIcon color="#7D7D82" name="robot-happy" type="material-community" />
          <VectorIcon color="#7D7D82" name="planet" type="ionicon" />
        </Row>
      </Specimen>
      <Specimen name="All icons">
        <Row containerStyle={{ flexWrap: 'wrap' }}>
          {ICON_NAMES.map((name) => (
            <Column key={name} align="centerBoth" containerStyle={{ width: 88, height: 64 }}>
              <Icon color="PrimaryText" name={name} />
              <B4 align="center" color="secondary" numberOfLines={1} top="XS">
                {name}
              </B4>
            </Column>
          ))}
        </Row>
      </Specimen>
    </>
  );
}
