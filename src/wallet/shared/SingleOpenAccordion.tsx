/*
 * Lists sections under headers that open and close them. The id of the open one is the only state,
 * so opening a section closes the one before without further work. Pressing the header of the open
 * section clears the id, and then none is open.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { UNIT } from '@/foundation/styles/tokens';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { AnimatedHeight } from '@/kit/status/AnimatedHeight';
import { MText } from '@/kit/typography/MText';
import { AccordionHeader, type AccordionHeading } from './AccordionHeader';

const styles = themedStyleSheet({
  footer: [
    'colorSecondaryText',
    { fontSize: 13, lineHeight: 16, paddingHorizontal: UNIT.L, paddingVertical: UNIT.XS },
  ],
});

export interface AccordionSection extends AccordionHeading {
  /**
   * Must be unique: it is the React key, and two sections that share it would open together.
   */
  id: string;
  /** Shows while the section is open. */
  children: ReactNode;
  /** Shows in any case. */
  footer?: string;
}

/** Sections of which one is open, or none. */
export function SingleOpenAccordion({ sections }: { sections: AccordionSection[] }) {
  const [open, setOpen] = useState<string>();
  // What is left in heading goes to the header; id, children and footer are used here.
  return sections.map(({ id, children, footer, ...heading }) => {
    const isActive = id === open;
    return (
      <View key={id}>
        <AccordionHeader
          {...heading}
          isActive={isActive}
          onPress={() => setOpen(isActive ? undefined : id)}
        />
        <AnimatedHeight>{isActive && children}</AnimatedHeight>
        {footer && <MText style={styles.footer}>{footer}</MText>}
      </View>
    );
  });
}
