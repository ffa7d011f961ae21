export { PressableLine } from './PressableLine';
