import { requireNativeModule } from 'expo';

interface TextSender {
  sendText(text: string, packageName: string): void;
}

/** Hands a text to another app, by its store package. Only Android can do that, with `modules/send-text`. */
export async function sendText(text: string, packageName: string): Promise<void> {
  requireNativeModule<TextSender>('SendText').sendText(text, packageName);
}
