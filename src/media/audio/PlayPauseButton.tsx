import { IconButtonNext } from '@/kit/icons/IconButtonNext';

interface PlayPauseButtonProps {
  isPlaying: boolean;
  onPress: () => void;
  size: number;
  testID?: string;
}

export function PlayPauseButton({ isPlaying, ...buttonProps }: PlayPauseButtonProps) {
  return (
    <IconButtonNext
      {...buttonProps}
      accessibilityLabel={isPlaying ? 'Pause' : 'Play'}
      color="PrimaryText"
      name={isPlaying ? 'pause-circle' : 'play-circle'}
      scale
    />
  );
}
