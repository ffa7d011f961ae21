import { CarouselComponent } from './CarouselComponent';
import { useCarouselData } from './useCarouselData';

/** The content server's slides, or the app's own while there are none. */
export function OnboardingCarousel() {
  const { data } = useCarouselData();
  return <CarouselComponent data={data} />;
}
