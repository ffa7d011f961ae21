/*
 * Passes each picture among the pasted files on as an object URL; pasted text still reaches the
 * field, as nothing prevents the default.
 */
import type { ImageInputViewProps } from './ImageInputView';

export function ImageInputView({ onImage, children }: ImageInputViewProps) {
  return (
    <div
      onPaste={({ clipboardData }) => {
        for (const file of clipboardData.files) {
          if (!file.type.startsWith('image/')) continue;
          onImage({ uri: URL.createObjectURL(file), mime: file.type });
        }
      }}
      style={{ display: 'contents' }}
    >
      {children}
    </div>
  );
}
