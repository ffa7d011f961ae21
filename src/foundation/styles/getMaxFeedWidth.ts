import { Dimensions } from 'react-native';
import { IS_IPAD } from '../config/constants';

const { width, height } = Dimensions.get('window');

/** The widest that a column of posts is drawn. */
export function getMaxFeedWidth(): number {
  return IS_IPAD ? Math.min(width, height) - 200 : width;
}
