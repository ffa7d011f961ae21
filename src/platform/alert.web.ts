import type { showAlert as showNativeAlert } from './alert';

/** A browser offers two buttons at most, whose texts are its own. */
export const showAlert: typeof showNativeAlert = (title, message, buttons = []) => {
  const text = [title, message].filter(Boolean).join('\n\n');
  const no = buttons.find(({ style }) => style === 'cancel') ?? buttons[1];
  const yes = buttons.find((button) => button !== no);
  if (!no) window.alert(text);
  const chosen = !no || window.confirm(text) ? yes : no;
  chosen?.onPress?.();
};
