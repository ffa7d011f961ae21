/*
 * Lays out the kit's text components for comparison: first each style with the same short
 * sentence, then the fonts, colours and line handling of a single style. The first group is
 * generated from a table, so a new style joins the page by being added there.
 */
import { MText } from '../typography/MText';
import { PressableText } from '../typography/PressableText';
import { B1, B2, B3, B4, Btn1, Btn2, Btn3, H1, H2, H3, H4 } from '../typography/texts';
import type { TextColor } from '../typography/TypographyComponent';
import { Specimen } from './Specimen';

/**
 * An object rather than an array, because the shorthand keys supply the name that serves as React
 * key and caption. The specimens follow the order written here.
 */
const TYPES = { H1, H2, H3, H4, B1, B2, B3, B4, Btn1, Btn2, Btn3 };
const COLORS: TextColor[] = ['primary', 'secondary', 'tertiary', 'link', 'green', 'danger'];
/**
 * Mixes accents, a right-to-left script, Japanese and a joined emoji, to show how they share a
 * line. The same string appears in full, flat and cut to one line, so the three can be compared.
 */
const LONG_TEXT =
  'Everything that people write here belongs to them: it can be read, shared and taken along, ' +
  'and none of it is sold. Größe, Ünïcode, العربية, 日本語 and 👩‍🚀 stand on the same line.';

export function TextsPage() {
  return (
    <>
      {Object.entries(TYPES).map(([name, Text]) => (
        <Specimen key={name} name={name}>
          <Text>The quick brown fox</Text>
        </Specimen>
      ))}
      <Specimen name="Fonts">
        <B1>Regular</B1>
        <B1 font="medium">Medium</B1>
        <B1 font="bold">Bold</B1>
        <B1 font="black">Black</B1>
        <B1 font="italic">Italic</B1>
      </Specimen>
      <Specimen name="Colours">
        {COLORS.map((color) => (
          <B1 key={color} color={color}>
            {color}
          </B1>
        ))}
      </Specimen>
      <Specimen name="Long text">
        <B1>{LONG_TEXT}</B1>
      </Specimen>
      <Specimen name="Long text, flat">
        <B1 flat>{LONG_TEXT}</B1>
      </Specimen>
      <Specimen name="One line">
        <B1 numberOfLines={1}>{LONG_TEXT}</B1>
      </Specimen>
      <Specimen name="PressableText">
        <PressableText color="link" onPress={() => undefined}>
          Forgot your password?
        </PressableText>
      </Specimen>
      <Specimen name="MText">
        <MText>Styled by its place</MText>
      </Specimen>
    </>
  );
}
