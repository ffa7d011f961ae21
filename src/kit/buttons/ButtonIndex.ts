export { Button } from './Button';
export { ButtonComponent } from './ButtonComponent';
