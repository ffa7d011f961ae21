export { Icon } from './Icon';
export { IconButton } from './IconButton';
export { IconButtonNext } from './IconButtonNext';
export { IconCircled } from './IconCircled';
export { IconNext } from './IconNext';
