import { TextInputWrapper } from 'expo-paste-input';
import type { ReactNode } from 'react';

export interface InsertedImage {
  uri: string;
  /** "image/png". */
  mime: string;
}

export interface ImageInputViewProps {
  onImage: (image: InsertedImage) => void;
  /** A text field. */
  children: ReactNode;
}

/** Tells of the pictures that are pasted into a text field, or inserted from its keyboard. */
export function ImageInputView({ onImage, children }: ImageInputViewProps) {
  return (
    <TextInputWrapper
      onPaste={(paste) => {
        if (paste.type === 'images')
          paste.uris.forEach((uri) => onImage({ uri, mime: toMime(uri) }));
      }}
    >
      {children}
    </TextInputWrapper>
  );
}

function toMime(uri: string): string {
  const [, extension = 'jpeg'] = /\.(png|gif|webp|heic)$/i.exec(uri) ?? [];
  return `image/${extension.toLowerCase()}`;
}
