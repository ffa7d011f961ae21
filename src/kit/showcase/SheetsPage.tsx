/*
 * Builds a demo page on which several kinds of sheet can be tried by hand. Module-level functions
 * push sheets from outside the component, and content that offers a way to close uses the controls
 * handed to it. Inside the component, refs drive sheets that are mounted with the page, while
 * state keeps the confirmation's outcome and the chosen language so that the page can print them.
 */
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { Button } from '../buttons/Button';
import { BaseFeedFilter } from '../sheets/BaseFeedFilter';
import { BottomSheet, type BottomSheetControls } from '../sheets/BottomSheet';
import { BottomSheetButton } from '../sheets/BottomSheetButton';
import { BottomSheetMenuItem } from '../sheets/BottomSheetMenuItem';
import { BottomSheetModal, type BottomSheetModalControls } from '../sheets/BottomSheetModal';
import { confirm } from '../sheets/Confirm';
import { pushBottomSheet } from '../sheets/pushBottomSheet';
import { RadioButton } from '../sheets/RadioButton';
import { SectionTitle } from '../sheets/SectionTitle';
import { type SelectorControls, SelectorV2 } from '../sheets/SelectorV2';
import { B1 } from '../typography/texts';
import { Specimen } from './Specimen';

/**
 * Each string serves as both key and label, since the two extractors return the item itself, so an
 * entry must not occur twice.
 */
const LANGUAGES = [
  'العربية',
  'Deutsch',
  'English',
  'Español',
  'Français',
  'हिन्दी',
  '日本語',
  '中文',
];
const ignorePress = () => undefined;

/**
 * The component callback receives the sheet's controls, so a row can close the sheet it stands in
 * without a ref. The delete row gets no onPress, while Share, Report and Cancel do nothing but
 * close.
 */
const openMenu = () =>
  pushBottomSheet({
    safe: true,
    component: (sheet) => (
      <>
        <BottomSheetMenuItem iconName="share" onPress={() => sheet.close()} title="Share" />
        <BottomSheetMenuItem
          iconName="flag-outline"
          iconType="ionicon"
          onPress={() => sheet.close()}
          title="Report"
        />
        <BottomSheetMenuItem iconName="delete" iconType="material" title="Not for you to press" />
        <BottomSheetButton onPress={() => sheet.close()} text="Cancel" />
      </>
    ),
  });

/**
 * The index runs from 0 to 23, so the titles run from Choice 1 to Choice 24. Pressing a choice
 * leaves the sheet open because its handler is empty; Cancel, after the last choice, calls close.
 */
const openLongMenu = () =>
  pushBottomSheet({
    safe: true,
    component: (sheet) => (
      <>
        {Array.from({ length: 24 }, (_, index) => (
          <BottomSheetMenuItem key={index} onPress={ignorePress} title={`Choice ${index + 1}`} />
        ))}
        <BottomSheetButton onPress={() => sheet.close()} text="Cancel" />
      </>
    ),
  });

/**
 * Gives the sheet two heights and puts its 40 lines in a ScrollView of their own. The callback
 * takes no controls, so nothing in the content closes this sheet.
 */
const openTall = () =>
  pushBottomSheet({
    title: 'Comments',
    snapPoints: ['60%', '90%'],
    component: () => (
      <ScrollView>
        {Array.from({ length: 40 }, (_, index) => (
          <B1 key={index} horizontal="L" vertical="S">
            Comment {index + 1}
          </B1>
        ))}
      </ScrollView>
    ),
  });

export function SheetsPage() {
  // Null until the sheet is mounted, as with the two refs below, hence the optional chaining in
  // the press handlers.
  const sheet = useRef<BottomSheetControls>(null);
  const modal = useRef<BottomSheetModalControls>(null);
  // Belongs to the short Day, Week and Month list, whose button stands outside it. The language
  // list needs no ref, as its child function is handed show.
  const selector = useRef<SelectorControls>(null);
  const [answer, setAnswer] = useState('');
  // Starts with an entry of LANGUAGES, because the button passes this value to show; selecting an
  // item replaces it and relabels the button.
  const [language, setLanguage] = useState('Español');

  const ask = async () => {
    // The text under the button keeps the previous answer until confirm resolves; a falsy result
    // counts as No.
    const isSure = await confirm({
      title: 'Delete this post?',
      description: 'It goes for good, with its comments.',
    });
    setAnswer(isSure ? 'Yes' : 'No');
  };

  return (
    <>
      <Specimen name="pushBottomSheet">
        <Button bottom="S" onPress={openMenu}>
          Menu
        </Button>
        <Button bottom="S" onPress={openLongMenu}>
          Menu that is higher than the window
        </Button>
        <Button onPress={openTall}>Title and two heights</Button>
      </Specimen>
      <Specimen name="confirm">
        <Button onPress={ask}>Ask</Button>
        <B1>{answer}</B1>
      </Specimen>
      <Specimen name="BottomSheetModal">
        <Button onPress={() => modal.current?.present()}>Accounts</Button>
        <BottomSheetModal
          ref={modal}
          detail="Choose the account to go on with."
          onBack={ignorePress}
          onDismissBtn={() => modal.current?.dismiss()}
          title="Accounts"
        >
          <SectionTitle>Signed in</SectionTitle>
          <RadioButton onPress={ignorePress} selected title="ada" />
          <RadioButton onPress={ignorePress} title="grace" />
          <BottomSheetButton action onPress={ignorePress} text="Add an account" />
          <BottomSheetButton onPress={ignorePress} text="Sign out everywhere" warning />
        </BottomSheetModal>
      </Specimen>
      <Specimen name="SelectorV2">
        <SelectorV2
          data={LANGUAGES}
          keyExtractor={(item) => item}
          onItemSelect={setLanguage}
          title="Language"
          valueExtractor={(item) => item}
        >
          {(show) => <Button onPress={() => show(language)}>{language}</Button>}
        </SelectorV2>
        <Button onPress={() => selector.current?.show('Week')} top="S">
          A short list
        </Button>
        <SelectorV2
          ref={selector}
          data={['Day', 'Week', 'Month']}
          keyExtractor={(item) => item}
          onItemSelect={ignorePress}
          valueExtractor={(item) => item}
        />
      </Specimen>
      <Specimen name="BaseFeedFilter">
        <BaseFeedFilter title="Filter Feed">
          <SectionTitle>Type</SectionTitle>
          <RadioButton onPress={ignorePress} selected title="All" />
          <RadioButton onPress={ignorePress} title="Images" />
        </BaseFeedFilter>
        <BaseFeedFilter hideLabel />
      </Specimen>
      <Specimen name="BottomSheet">
        <View style={{ height: 360 }}>
          <Button onPress={() => sheet.current?.expand()}>Open</Button>
          <BottomSheet ref={sheet} accessibilityLabel="Notes" snapPoints={['70%']}>
            <B1 horizontal="L">In the part of the screen that holds it</B1>
            <BottomSheetButton onPress={() => sheet.current?.close()} text="Close" />
          </BottomSheet>
        </View>
      </Specimen>
    </>
  );
}
