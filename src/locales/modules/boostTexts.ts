/** Texts of the boost screens; what is not here is its own key. */
export const boostTexts = {
  dayWithCount: '{{count}} day',
  dayWithCount_plural: '{{count}} days',
  tokenWithCount: '{{count}} token',
  tokenWithCount_plural: '{{count}} tokens',
  goal: {
    '1': 'Expand reach',
    '2': 'Increase engagement',
    '3': 'Grow your following',
    '4': 'Get more clicks',
  },
  goalText: {
    '1': 'Subscribe to my channel',
    '2': 'Get connected',
    '3': 'Stay in the loop',
    '4': 'Learn More',
    '5': 'Get Started',
    '6': 'Sign Up',
    '7': 'Try For Free',
    '8': 'Shop Now',
    '9': 'Buy Now',
  },
};
