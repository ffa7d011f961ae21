export { BottomSheet } from './BottomSheet';
export { BottomSheetButton } from './BottomSheetButton';
export { BottomSheetMenuItem } from './BottomSheetMenuItem';
export { BottomSheetModal } from './BottomSheetModal';
export { pushBottomSheet } from './pushBottomSheet';
export { RadioButton } from './RadioButton';
export { SectionTitle } from './SectionTitle';
