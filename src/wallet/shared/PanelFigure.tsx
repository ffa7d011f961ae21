import { Column } from '@/kit/layout/Column';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import { B1 } from '@/kit/typography/texts';

const styles = themedStyleSheet({
  caption: ['colorSecondaryText', 'fontL'],
  line: ['borderTop', 'bcolorPrimaryBorder'],
});

interface PanelFigureProps {
  caption: string;
  /** Sets it apart from the one above. */
  hasLine?: boolean;
  children: string;
}

/** A part of the sum whose button has opened the panel. */
export const PanelFigure = ({ caption, hasLine, children }: PanelFigureProps) => (
  <Column containerStyle={hasLine && styles.line} horizontal="L" spacingType="padding" vertical="M">
    <MText style={styles.caption}>{caption}</MText>
    <B1 font="bold">{children}</B1>
  </Column>
);
