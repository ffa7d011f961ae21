import { Dimensions } from 'react-native';
import { IS_IOS, IS_IPAD } from '../config/constants';

// An iPad may open the app in a narrow part of its screen, which the member widens later.
const { width, height } = Dimensions.get(IS_IOS ? 'screen' : 'window');

/** The widest that a column of posts is drawn. */
export function getMaxFeedWidth(): number {
  return IS_IPAD ? Math.min(width, height) - 200 : width;
}
