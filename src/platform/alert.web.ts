import type { showAlert as showNativeAlert } from './alert';

/** A browser offers two buttons at most, whose texts are its own: the first stands for "yes". */
export const showAlert: typeof showNativeAlert = (title, message, [yes, no] = []) => {
  const text = [title, message].filter(Boolean).join('\n\n');
  if (!no) window.alert(text);
  const chosen = !no || window.confirm(text) ? yes : no;
  chosen?.onPress?.();
};
