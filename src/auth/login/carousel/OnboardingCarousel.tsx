import { CarouselComponent } from './CarouselComponent';

export const OnboardingCarousel = () => <CarouselComponent />;
