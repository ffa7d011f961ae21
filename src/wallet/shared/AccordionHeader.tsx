import type { ReactElement, ReactNode } from 'react';
import { Pressable, TouchableOpacity } from 'react-native';

import { Icon } from '@/kit/icons/Icon';
import { InfoPopup } from '@/kit/inputs/InfoPopup';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { B1 } from '@/kit/typography/texts';

export interface AccordionHeading {
  title: string;
  /** Drawn in the place of the title. */
  titleView?: ReactElement;
  /** At the end of the line. */
  subtitle?: ReactNode;
  tooltip?: string;
}

interface AccordionHeaderProps extends AccordionHeading {
  isActive: boolean;
  onPress: () => void;
}

/** What always shows of a section; a press opens or closes it. */
export function AccordionHeader({
  title,
  titleView,
  subtitle,
  tooltip,
  isActive,
  onPress,
}: AccordionHeaderProps) {
  return (
    // To a screen reader it would be one button, and whatever can be pressed inside would be lost.
    <TouchableOpacity accessible={false} focusable={false} onPress={onPress}>
      <Row align="centerStart" horizontal="L" vertical="S">
        {/* In large text the two halves stand below each other. */}
        <Row align="centerBetween" flexWrap right="M">
          <Row align="centerStart" right="M">
            {titleView ?? (
              <B1 font="medium" right="S">
                {title}
              </B1>
            )}
            {tooltip && <InfoPopup height={80} info={tooltip} isThemed width={200} />}
          </Row>
          <Column>{subtitle}</Column>
        </Row>
        <Pressable
          accessibilityLabel={title}
          accessibilityRole="button"
          aria-expanded={isActive}
          hitSlop={12}
          onPress={onPress}
        >
          <Icon name={isActive ? 'chevron-up' : 'chevron-down'} size="small" />
        </Pressable>
      </Row>
    </TouchableOpacity>
  );
}
