import type { FlashListProps } from '@shopify/flash-list';

/** What a list puts around each row; its own view, unless the platform has something better. */
export const ListCell: FlashListProps<unknown>['CellRendererComponent'] = undefined;
