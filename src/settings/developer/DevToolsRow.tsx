/*
 * Lays out one line of the developer options: the title with an optional detail below it on the
 * left, the control on the right. The left column takes the free width, which keeps the controls
 * at the edge.
 */
import type { ReactNode } from 'react';

import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { B1 } from '@/kit/typography/texts';

interface DevToolsRowProps {
  title: string;
  /** Under the title. */
  detail?: ReactNode;
  /** What changes it, at the right. */
  children: ReactNode;
}

export function DevToolsRow({ title, detail, children }: DevToolsRowProps) {
  return (
    <Row align="centerBetween" horizontal="L" top="L">
      <Column flex right="M">
        <B1 font="medium">{title}</B1>
        {detail}
      </Column>
      {children}
    </Row>
  );
}
