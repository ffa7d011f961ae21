import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MenuItemOption } from '@/kit/menus/MenuItemOption';

const RATES = [0.25, 0.5, 0.75, 1, 1.25, 1.5, 1.75, 2];

export function PlaybackSpeedPicker({ onSelected }: { onSelected: () => void }) {
  const { player } = serviceLocator.resolve('audioPlayer');
  return RATES.map((rate) => (
    <MenuItemOption
      key={rate}
      mode="radio"
      onPress={() => {
        player.setRate(rate);
        onSelected();
      }}
      selected={rate === player.rate}
      title={`${rate}x`}
    />
  ));
}
