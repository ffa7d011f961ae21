export { ModalFullScreen } from './ModalFullScreen';
export { Screen } from './Screen';
export { ScreenHeader } from './ScreenHeader';
export { ScreenSection } from './ScreenSection';
