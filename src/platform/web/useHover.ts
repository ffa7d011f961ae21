/**
 * Nothing in the app looks or acts differently under a pointer, and listening for one takes a pressable
 * longer than all else that it does.
 */
export default function useHover(): void {}
