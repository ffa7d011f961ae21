import type { ComponentProps, ReactNode } from 'react';

import { InfoPopup } from '@/kit/inputs/InfoPopup';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1, B2 } from '@/kit/typography/texts';

const styles = themedStyleSheet({ content: ['bgSecondaryBackground', 'paddingVertical2x'] });

type TextProps = ComponentProps<typeof B2>;

/** What a figure is, or what it is counted in. */
export const Title = (props: TextProps) => <B2 color="secondary" {...props} />;
export const Info = (props: TextProps) => <B2 align="right" font="medium" {...props} />;

interface AccordionContentProps {
  children: ReactNode;
  /** Follows under a heading of its own. */
  summary?: ReactNode;
}

/** The figures of an open section. */
export const AccordionContent = ({ children, summary }: AccordionContentProps) => (
  <Column containerStyle={styles.content}>
    {children}
    {summary && (
      <>
        <B1 accessibilityRole="header" font="medium" horizontal="L" vertical="S">
          Summary
        </B1>
        {summary}
      </>
    )}
  </Column>
);

interface FigureRowProps {
  title: string;
  tooltip?: string;
  children?: ReactNode;
}

/** A figure at the end of the line that says what it is. */
export const FigureRow = ({ title, tooltip, children }: FigureRowProps) => (
  <Row align="centerStart" horizontal="L" vertical="XS">
    <Title>{title}</Title>
    {tooltip && <InfoPopup height={80} info={tooltip} isThemed style={infoIcon} width={200} />}
    <Row align="centerEnd" flex left="XXL">
      {typeof children === 'string' ? <Info>{children}</Info> : children}
    </Row>
  </Row>
);

const infoIcon = { marginLeft: 4 };
