import { compareShallow } from 'mobx';
import { Children, isValidElement, memo, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';

interface MessageCellProps extends ViewProps {
  cellKey: string;
  index: number;
  item: unknown;
}

/**
 * What the list puts around a message. Its own boxes are all drawn anew whenever a few messages come into
 * reach; these only if something about their message has changed.
 */
export const MessageCell = memo(
  ({ cellKey: _key, index: _index, item: _item, ...box }: MessageCellProps) => <View {...box} />,
  (before, after) => compareShallow(getMessage(before), getMessage(after)),
);

function getMessage({ children }: { children?: ReactNode }): unknown {
  const [message] = Children.toArray(children);
  return isValidElement(message) ? message.props : message;
}
