/*
 * Sets any content beside a small copy button. The row does not look at its children, so what
 * reaches the clipboard is up to onCopy: one caller passes the secret itself as the content,
 * another just a caption for the code below it.
 */
import type { ReactNode } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';

interface CopyRowProps {
  children: ReactNode;
  onCopy: () => void;
}

/** A text, and the button that copies what it stands for. */
export function CopyRow({ children, onCopy }: CopyRowProps) {
  const { i18n, styles } = serviceLocator;
  // Looked up while rendering, since the icon takes its colour as a plain value.
  const color = styles.getColor('PrimaryText');
  return (
    <Row align="centerBetween">
      <Column flex>{children}</Column>
      <Button
        icon={<VectorIcon color={color} name="content-copy" size={14} type="material" />}
        mode="flat"
        onPress={onCopy}
        size="small"
      >
        {i18n.t('copy')}
      </Button>
    </Row>
  );
}
