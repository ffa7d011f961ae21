/*
 * Compares the sender's guid with that of the current session.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';

import type { ChatMessage } from '../data/chatMessages';

export const isOwnMessage = ({ node }: ChatMessage) =>
  node.sender.node.guid === serviceLocator.session.guid;
