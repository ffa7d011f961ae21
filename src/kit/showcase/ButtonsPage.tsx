/*
 * Renders a page of button samples, each group under a named Specimen. Two passes over the modes
 * build the grids, one crossing them with types and one with sizes, and the remaining groups show
 * single features. Nearly all the buttons have no press handler and are there for their looks; the
 * spinner sample and the Follow button are the two that respond.
 */
import { useState } from 'react';

import { Button } from '../buttons/Button';
import { LegacyButton } from '../buttons/LegacyButton';
import { SaveButton } from '../buttons/SaveButton';
import { Icon } from '../icons/Icon';
import { Row } from '../layout/Row';
import { Specimen } from './Specimen';

/**
 * These lists multiply: three modes with three types, plus a disabled and a loading button per
 * mode, make 15 buttons, and three modes with five sizes make another 15. A new mode therefore
 * adds a group to both grids.
 */
const MODES = ['solid', 'outline', 'flat'] as const;
const TYPES = ['base', 'action', 'warning'] as const;
const SIZES = ['large', 'medium', 'small', 'tiny', 'pill'] as const;

/**
 * Stands in for slow work. Each press gets its own promise, which resolves after two seconds and
 * never rejects, so the spinner sample has something to wait for.
 */
const wait = () => new Promise((resolve) => setTimeout(resolve, 2000));

/**
 * Swaps its label between Follow and Following at each press, to show how a button copes with text
 * of another length. The state lives here and not in the page, so a press renders this button
 * again without the grids.
 */
function ChangingButton() {
  const [isFollowing, setFollowing] = useState(false);
  return (
    <Button align="start" type="action" onPress={() => setFollowing(!isFollowing)}>
      {isFollowing ? 'Following' : 'Follow'}
    </Button>
  );
}

/**
 * Both passes over the modes use the same keys. They don't clash, because React compares keys only
 * within one array of children.
 */
export function ButtonsPage() {
  return (
    <>
      {MODES.map((mode) => (
        <Specimen key={mode} name={`Button, ${mode}`}>
          {TYPES.map((type) => (
            <Button key={type} bottom="S" mode={mode} type={type}>
              {type}
            </Button>
          ))}
          <Button bottom="S" disabled mode={mode} type="action">
            disabled
          </Button>
          <Button loading mode={mode} type="action">
            loading
          </Button>
        </Specimen>
      ))}
      {MODES.map((mode) => (
        <Specimen key={mode} name={`Sizes, ${mode}`}>
          {SIZES.map((size) => (
            <Button key={size} align="start" bottom="S" mode={mode} size={size} type="action">
              {size}
            </Button>
          ))}
        </Specimen>
      ))}
      <Specimen name="With a spinner while it works">
        <Button onPress={wait} spinner type="action">
          Send
        </Button>
      </Specimen>
      <Specimen name="A label that changes">
        <ChangingButton />
      </Specimen>
      <Specimen name="Icons: before, after, alone">
        <Row align="centerStart">
          <Button
            icon={(color) => <Icon color={color} name="boost" size="small" />}
            right="S"
            containerStyle={{}}
            type="action"
          >
            Boost
          </Button>
          <Button
            icon={<Icon name="chevron-right" size="small" />}
            mode="outline"
            reversedIcon
            right="S"
            containerStyle={{}}
          >
            More
          </Button>
          <Button
            accessibilityLabel="Message"
            icon={<Icon name="chat-solid" size="small" />}
            mode="outline"
          />
        </Row>
      </Specimen>
      <Specimen name="Long label; fitted">
        <Button bottom="S" type="action">
          Ask everybody in this group for their permission first
        </Button>
        <Button fit type="action">
          Ask everybody in this group for their permission first
        </Button>
      </Specimen>
      <Specimen name="Dark and light layer">
        <Button bottom="S" darkContent>
          darkContent
        </Button>
        <Button lightContent mode="outline">
          lightContent
        </Button>
      </Specimen>
      <Specimen name="SaveButton">
        <Row align="centerStart">
          <SaveButton />
          <SaveButton disabled text="Done" />
        </Row>
      </Specimen>
      <Specimen name="LegacyButton">
        <Row containerStyle={{ flexWrap: 'wrap', gap: 8 }}>
          <LegacyButton text="Plain" />
          <LegacyButton action text="Action" />
          <LegacyButton primary text="Primary" />
          <LegacyButton inverted text="Inverted" />
          <LegacyButton text="Small" small />
          <LegacyButton text="Extra small" xSmall />
          <LegacyButton large text="Large" />
          <LegacyButton loading text="Loading" />
          <LegacyButton text="Over a picture" transparent />
        </Row>
      </Specimen>
    </>
  );
}
