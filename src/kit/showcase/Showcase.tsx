/*
 * Runs the kit's demo pages as a small app that needs no server. At module load it registers
 * sample services and sets the theme from the address, so both are in place before the first
 * render. The root component then sets up the providers and a navigator, whose default screen
 * shows a row of page buttons above the chosen page. Page and theme come from the address at first
 * and from component state afterwards; pressing a button does not write back to the address.
 */
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { type ParamListBase, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Button } from '../buttons/Button';
import { Column } from '../layout/Column';
import { Row } from '../layout/Row';
import { Spacer } from '../layout/Spacer';
import { BottomSheetScreen } from '../sheets/BottomSheetScreen';
import { FontsLoader } from '../typography/FontsLoader';
import { H2 } from '../typography/texts';
import { LongOffsetList, LongStickyList } from './LongLists';
import { PAGES } from './pages';
import { registerSampleServices } from './sampleServices';

registerSampleServices();

/**
 * The loose param list accepts any string as a route name, which lets the screen parameter go
 * straight into initialRouteName.
 */
const Stack = createNativeStackNavigator<ParamListBase>();

/**
 * The address chooses page and theme, so that a script can take pictures: ?page=texts&theme=light.
 * With ?screen=LongOffsetList it opens on another screen than that of the pages.
 */
const address = new URLSearchParams(window.location.search);

function chooseTheme(isDark: boolean): void {
  if (isDark) serviceLocator.styles.setDark();
  else serviceLocator.styles.setLight();
}
// A missing or unknown theme means dark; light needs exactly theme=light.
chooseTheme(address.get('theme') !== 'light');

function ShowcaseScreen() {
  const [pageName, setPageName] = useState(address.get('page') ?? 'layout');
  // Repeats the test made at module load, so the state agrees with the styles already set.
  const [isDark, setDark] = useState(address.get('theme') !== 'light');
  const switchTheme = () => {
    // The styles change before the state, because the state change causes the render that reads
    // the colours. It also changes the Column's key, say from "true" to "false", so everything
    // below is mounted anew: pageName survives since it lives above the Column, but state inside
    // the page starts over.
    chooseTheme(!isDark);
    setDark(!isDark);
  };
  // Undefined for a name that PAGES lacks, which the address can ask for; the heading then stands
  // with no page under it.
  const Page = PAGES[pageName];
  return (
    <Column key={String(isDark)} background="primary">
      <ScrollView>
        <Spacer horizontal="L" spacingType="padding" vertical="L">
          <Row bottom="L" containerStyle={{ flexWrap: 'wrap' }}>
            {Object.keys(PAGES).map((name) => (
              <Button
                key={name}
                mode="flat"
                onPress={() => setPageName(name)}
                size="tiny"
                type={name === pageName ? 'action' : 'base'}
              >
                {name}
              </Button>
            ))}
            <Button mode="flat" onPress={switchTheme} size="tiny">
              {isDark ? '☀' : '☾'}
            </Button>
          </Row>
          <H2 accessibilityRole="header" bottom="L">
            {pageName}
          </H2>
          {Page && <Page />}
        </Spacer>
      </ScrollView>
    </Column>
  );
}

/** Every piece of the kit in its states, for development builds in the browser. */
export function Showcase() {
  // The modal provider sits inside the navigation container, so that sheet content rendered at the
  // provider can still use navigation, and inside the gesture root, which dragging a sheet needs.
  return (
    <FontsLoader>
      <GestureHandlerRootView>
        <SafeAreaProvider>
          <KeyboardProvider>
            <NavigationContainer ref={serviceLocator.navigation.navigationRef}>
              <BottomSheetModalProvider>
                <Stack.Navigator
                  initialRouteName={address.get('screen') ?? 'Showcase'}
                  screenOptions={{ headerShown: false }}
                >
                  <Stack.Screen component={ShowcaseScreen} name="Showcase" />
                  <Stack.Screen component={LongOffsetList} name="LongOffsetList" />
                  <Stack.Screen component={LongStickyList} name="LongStickyList" />
                  <Stack.Screen
                    component={BottomSheetScreen}
                    name="BottomSheet"
                    options={{ presentation: 'transparentModal', animation: 'none' }}
                  />
                </Stack.Navigator>
              </BottomSheetModalProvider>
            </NavigationContainer>
          </KeyboardProvider>
        </SafeAreaProvider>
      </GestureHandlerRootView>
    </FontsLoader>
  );
}
