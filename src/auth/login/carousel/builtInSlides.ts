import identity from '../../../../assets/images/onboarding1.svg';
import people from '../../../../assets/images/onboarding2.svg';
import audience from '../../../../assets/images/onboarding3.svg';
import revenue from '../../../../assets/images/onboarding4.svg';
import type { SlideData } from './Slide';

/** Until the content server has sent its own, and whenever it cannot. */
export const builtInSlides: SlideData[] = [
  { title: 'Own your identity, content and social graph', image: identity },
  { title: 'Meet creative people and communities around the world', image: people },
  { title: 'The best place to grow your audience', image: audience },
  { title: 'Earn real revenue as a creator or an affiliate', image: revenue },
];
