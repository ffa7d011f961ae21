import type { EmbeddedPlayerProps } from './EmbeddedPlayer';

export function EmbeddedPlayer({ url }: EmbeddedPlayerProps) {
  return (
    <iframe
      allow="autoplay; fullscreen"
      allowFullScreen
      src={url}
      style={{ border: 'none', width: '100%', height: '100%' }}
      title={url}
    />
  );
}
