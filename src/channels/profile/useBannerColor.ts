import type { ImageSource } from 'expo-image';
import { useEffect, useState } from 'react';
import tinycolor from 'tinycolor2';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { getAverageColor } from '@/platform/getAverageColor';

/** Above this a colour wants dark texts, from 0 to 255. */
const LIGHT = 170;

export const isLight = (color: string): boolean => tinycolor(color).getBrightness() > LIGHT;

/** The colour value of a banner as a whole; none until it is known. */
export function useBannerColor(banner?: ImageSource): string | undefined {
  const [found, setFound] = useState<{ uri?: string; color: string }>();
  const uri = banner?.uri;
  useEffect(() => {
    if (!uri || serviceLocator.resolve('settings').dataSaverEnabled) return undefined;
    let isWanted = true;
    getAverageColor(serviceLocator.api.mediaSource(uri)).then(
      (color) => isWanted && setFound({ uri, color }),
      // The colours of the theme do as well.
      () => {},
    );
    return () => {
      isWanted = false;
    };
  }, [uri]);
  return found?.uri === uri ? found?.color : undefined;
}
