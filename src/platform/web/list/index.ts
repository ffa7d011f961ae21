export { useLayoutState } from '@shopify/flash-list/dist/recyclerview/hooks/useLayoutState';
export { FlashList } from './FlashList';
