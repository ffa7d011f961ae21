/*
 * Draws markdown as native views and nested texts. `lexer` splits the text into tokens once per
 * text; `drawBlocks` gives each block a view or a text of its own, calls itself for list items and
 * quotes, and hands the words inside to `drawInline`. A `Look` travels down with the tokens, and
 * each level that changes the style passes on an extended copy, so neighbours are not affected.
 * HTML is never drawn as such: only its words and line ends remain.
 */
import { lexer, type MarkedToken, type Token } from 'marked';
import { type ReactNode, useMemo } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';

import { IS_IOS } from '@/foundation/config/constants';
import { FONT_FAMILY, TYPES, UNIT } from '@/foundation/styles/tokens';
import { decodeText } from '@/foundation/text/decodeText';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import { MText } from '../typography/MText';
import { fixDeepLinks } from './fixDeepLinks';
import { Link } from './Link';

const styles = themedStyleSheet({
  text: ['colorPrimaryText', TYPES.B1],
  block: [{ marginBottom: UNIT.M }],
  tightBlock: [{ marginBottom: UNIT.XS }],
  row: ['rowJustifyStart'],
  marker: [{ minWidth: UNIT.XL }],
  // In a box that is as wide as its text, what takes the free space would get none.
  content: [{ flexShrink: 1 }],
  cell: ['flexContainer'],
  link: ['colorLink'],
  strong: [{ fontFamily: FONT_FAMILY.bold }],
  em: [{ fontFamily: FONT_FAMILY.italic }],
  del: [{ textDecorationLine: 'line-through' }],
  code: ['bgSecondaryBackground', { fontFamily: IS_IOS ? 'ui-monospace' : 'monospace' }],
  codeBlock: ['bgSecondaryBackground', { padding: UNIT.M, borderRadius: UNIT.XS }],
  quote: ['bcolorPrimaryBorder', { borderLeftWidth: 3, paddingLeft: UNIT.M }],
  line: ['borderTopHair', 'bcolorPrimaryBorder', { marginVertical: UNIT.M }],
});

/**
 * By depth, from 1 to 6: `#` takes the first entry, H2, and `######` the last, B2.
 */
const HEADINGS = [TYPES.H2, TYPES.H3, TYPES.H4, TYPES.B1, TYPES.B1, TYPES.B2];
/**
 * An opening `br`, but the closing tag of the others. The groups must stay non-capturing, since
 * `split` would put captured text among the lines, and without the `g` flag `test` keeps no
 * position between calls.
 */
const LINE_END = /<(?:br|\/(?:p|div|li|tr|h\d))\b[^<>]*>/i;
/** These lead nowhere without the site that the text was written for. */
const RELATIVE_ADDRESS = /^[/#.]/;

export interface MarkDownProps {
  /** The text, or what has been read of it by other rules. */
  children: string | Token[];
  /** Shows links as plain text that leads nowhere. */
  disableLinks?: boolean;
  /** Opens links into the network's own site in the app, unless it is false. */
  siteLinks?: boolean;
  textStyle?: StyleProp<TextStyle>;
  linkStyle?: StyleProp<TextStyle>;
  codeStyle?: StyleProp<TextStyle>;
  /** Of the lines of code between two fences; otherwise as other code. */
  fenceStyle?: StyleProp<TextStyle>;
  /** On phones, what the text stands in hears nothing of a press on a link. */
  onLinkLongPress?: () => void;
}

/** How the text around a piece looks, which the piece adds to. */
type Look = Omit<MarkDownProps, 'children' | 'siteLinks'>;

/**
 * The new style comes last and so wins over what surrounds the piece, while everything else in the
 * look stays.
 */
const extend = (look: Look, style: StyleProp<TextStyle>): Look => ({
  ...look,
  textStyle: [look.textStyle, style],
});

/** A text that editors wrote in markdown. */
export function MarkDown({ children, siteLinks = true, textStyle, ...look }: MarkDownProps) {
  // Tokens that are passed in are drawn as they are, so `siteLinks` has no effect on them.
  const tokens = useMemo(() => {
    if (typeof children !== 'string') return children;
    return lexer(siteLinks ? fixDeepLinks(children) : children);
  }, [children, siteLinks]);
  return <View>{drawBlocks(tokens, { ...look, textStyle: [styles.text, textStyle] })}</View>;
}

function drawBlocks(tokens: Token[], look: Look, isTight = false): ReactNode[] {
  const spacing = isTight ? styles.tightBlock : styles.block;
  // The cast drops the generic token type, so that each case narrows to its own fields. Types
  // without a case end in `default`.
  return (tokens as MarkedToken[]).map((token, index) => {
    switch (token.type) {
      case 'heading': {
        // The heading's look goes down to its pieces too, so that a link or an emphasis in it
        // keeps the size.
        const heading = extend(look, [HEADINGS[token.depth - 1], styles.strong]);
        return (
          <MText key={index} accessibilityRole="header" style={[heading.textStyle, spacing]}>
            {drawInline(token.tokens, heading)}
          </MText>
        );
      }
      case 'paragraph':
      // The words of a tight list item arrive as a `text` block. One without inner tokens is
      // handed to `drawInline` itself, which draws its plain text.
      case 'text':
        return (
          <MText key={index} style={[look.textStyle, spacing]}>
            {drawInline(token.tokens ?? [token], look)}
          </MText>
        );
      // Numbers count on from the start of the list: with a start of 3, the second item shows 3 +
      // 1 = 4. An item's content is drawn as blocks, which is how a list inside a list gets its
      // own rows.
      case 'list':
        return (
          <View key={index} style={spacing}>
            {token.items.map((item, position) => (
              <View key={position} style={styles.row}>
                <MText style={[look.textStyle, styles.marker]}>
                  {token.ordered ? `${Number(token.start) + position}.` : '•'}
                </MText>
                <View style={styles.content}>{drawBlocks(item.tokens, look, true)}</View>
              </View>
            ))}
          </View>
        );
      // The header is treated as one more row at the top; only the `header` flag of its cells
      // makes them bold.
      case 'table':
        return (
          <View key={index} style={spacing}>
            {[token.header, ...token.rows].map((cells, row) => (
              <View key={row} style={styles.row}>
                {cells.map(({ header, tokens: content }, column) => (
                  <MText
                    key={column}
                    style={[look.textStyle, styles.cell, header && styles.strong]}
                  >
                    {drawInline(content, look)}
                  </MText>
                ))}
              </View>
            ))}
          </View>
        );
      case 'blockquote':
        return (
          <View key={index} style={[styles.quote, spacing]}>
            {drawBlocks(token.tokens, look, true)}
          </View>
        );
      case 'code': {
        // Only indented blocks carry this mark, so its absence means fences. `codeStyle` then goes
        // to the box and to the text, as a background belongs to one and a font to the other.
        const isFenced = token.codeBlockStyle !== 'indented';
        const codeStyle = [look.codeStyle, isFenced && look.fenceStyle];
        return (
          <View key={index} style={[styles.codeBlock, codeStyle, spacing]}>
            <MText style={[look.textStyle, styles.code, codeStyle]}>{token.text}</MText>
          </View>
        );
      }
      case 'hr':
        return <View key={index} style={styles.line} />;
      case 'html': {
        const words = getWords(token.text);
        // A block with nothing to say, such as a script, gives `false`, which React skips; an
        // empty text would still take up its margin.
        return (
          words !== '' && (
            <MText key={index} style={[look.textStyle, spacing]}>
              {words}
            </MText>
          )
        );
      }
      default:
        return null;
    }
  });
}

/** What an HTML block says, without its markup. */
function getWords(html: string): string {
  // The order matters. Scripts, styles and HTML comments go first, with their content, up to the
  // end of the text if they are not closed. Line breaks of the source then become spaces, so that
  // only tags end lines: `<b>the\n editors</b><br>in Riga` gives "the editors" and "in Riga".
  // Other tags are removed within each line.
  const words = html
    .replace(/<(script|style)\b[^]*?(?:<\/\1>|$)|<!--[^]*?(?:-->|$)/gi, '')
    .replace(/\s+/g, ' ')
    .split(LINE_END)
    .map((line) => line.replace(/<[^<>]*>/g, '').trim());
  // Decoding comes last, so that a bracket written as an entity is not taken for a tag. The outer
  // `trim` drops the empty lines that closing tags leave at either end.
  return decodeText(words.join('\n')).trim();
}

/**
 * Returns strings among elements, so the result has to stand inside a text element.
 */
function drawInline(tokens: Token[], look: Look): ReactNode[] {
  return (tokens as MarkedToken[]).map((token, index) => {
    switch (token.type) {
      case 'strong':
      case 'em':
      case 'del': {
        // The token types double as names in `styles`, so those three keys must keep their names.
        const marked = extend(look, styles[token.type]);
        return (
          <MText key={index} style={marked.textStyle}>
            {drawInline(token.tokens, marked)}
          </MText>
        );
      }
      case 'link': {
        // With `siteLinks`, `/groups` already has the app's scheme here and passes as a link. An
        // address like `#part` is still relative, and its words take the look of the text around
        // them.
        if (look.disableLinks || RELATIVE_ADDRESS.test(token.href)) {
          return drawInline(token.tokens, look);
        }
        // `linkStyle` comes after the default colour and so can replace it.
        const link = extend(look, [styles.link, look.linkStyle]);
        return (
          <Link
            key={index}
            onLongPress={look.onLinkLongPress}
            style={link.textStyle}
            url={token.href}
          >
            {drawInline(token.tokens, link)}
          </Link>
        );
      }
      // Code is not decoded, here or in blocks: an entity in it shows as it was written.
      case 'codespan':
        return (
          <MText key={index} style={[look.textStyle, styles.code, look.codeStyle]}>
            {token.text}
          </MText>
        );
      case 'br':
        return '\n';
      // Inline HTML comes one tag at a time, with the words between as tokens of their own.
      // Dropping a `<b>` therefore loses no words.
      case 'html':
        return LINE_END.test(token.text) ? '\n' : null;
      case 'text':
      case 'escape':
      case 'image':
        // For an image, this is the description in its brackets.
        return decodeText(token.text);
      default:
        return null;
    }
  });
}
