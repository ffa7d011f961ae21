export { PressableText } from './PressableText';
export { B1, B2, B3, B4, Btn1, Btn2, Btn3, H1, H2, H3, H4 } from './texts';
