/*
 * Shows the components that turn plain text into marked-up text: tags and links, shortened text,
 * and Markdown. The sample strings are chosen for their edge cases, so changing a character may
 * drop a case from the page.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import { Link } from '../text/Link';
import { MarkDown } from '../text/MarkDown';
import { ReadMore } from '../text/ReadMore';
import { Tags } from '../text/Tags';
import { B1 } from '../typography/texts';
import { Specimen } from './Specimen';

const styles = themedStyleSheet({ text: ['fontL'], comment: ['fontM', 'colorSecondaryText'] });

/**
 * Addresses stand right before a full stop, a comma and a closing bracket, which should not become
 * part of the link. The line break in the template belongs to the text.
 */
const POST = `Met @grace and @linus at the #conference today. Slides: https://example.com/slides#part2.
Notes are at www.example.com/notes, and $VLM is up (see example.org/news?id=7).`;
/**
 * Three copies of two lines give at least six lines, well above the three that ReadMore is
 * allowed.
 */
const LONG = `${POST}\n${POST}\n${POST}`;

/**
 * The backslashes keep the backticks from ending the template literal and do not reach the parser.
 * The lines start at the margin because indentation is part of the string and has meaning in
 * Markdown, as the nested point shows.
 */
const PAGE = `## What we keep
A text with **strong**, *slanted* and ~~struck~~ words, \`code\` and [a link](https://example.com).

1. The first of the numbered points
2. The second one, which is so long that it needs another line

- A point
  - A point below it

> Somebody else's words

<p align="center">A line from a page that was<br>written in <b>HTML</b></p>

---
\`\`\`
a line of code
\`\`\``;

export function RichTextPage() {
  const { navigation } = serviceLocator;
  // The third ReadMore has a very short first line, so the cut at one line comes from the line
  // break and not from the width. In the Link block, {' '} keeps a space that JSX would drop at
  // the end of a line.
  return (
    <>
      <Specimen name="Tags">
        <Tags navigation={navigation} style={styles.text}>
          {POST}
        </Tags>
      </Specimen>
      <Specimen name="ReadMore: long, and short enough">
        <ReadMore navigation={navigation} numberOfLines={3} style={styles.text} text={LONG} />
        <ReadMore navigation={navigation} numberOfLines={3} style={styles.comment} text="Short." />
        <ReadMore
          navigation={navigation}
          numberOfLines={1}
          style={styles.comment}
          text={'Hi\nA line of two letters hides the rest of this.'}
        />
      </Specimen>
      <Specimen name="MarkDown">
        <MarkDown>{PAGE}</MarkDown>
      </Specimen>
      <Specimen name="Link">
        <B1>
          By signing up you accept the <Link url="https://example.com/terms">terms</Link> and the{' '}
          <Link decoration={false} url="https://example.com/privacy">
            privacy policy
          </Link>
          .
        </B1>
      </Specimen>
    </>
  );
}
