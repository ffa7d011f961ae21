/** Tests turn the volume by calling them. */
export const volumeListeners = new Set<(volume: number) => void>();

export function onVolumeChange(listener: (volume: number) => void): () => void {
  volumeListeners.add(listener);
  return () => volumeListeners.delete(listener);
}

export const onSilentSwitch = jest.fn();
