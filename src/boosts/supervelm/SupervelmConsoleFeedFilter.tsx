/*
 * Shows a sheet with one radio item for each key of `OFFER_FILTERS` and reports the one that is
 * pressed. It holds no choice itself: the caller keeps the filter and passes it back as `value`,
 * which sets the label and the selected item. The caller also uses the map to turn a filter into
 * the status it asks the server for, where `undefined` means no restriction.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MenuItemOption } from '@/kit/menus/MenuItemOption';
import { BaseFeedFilter, type BaseFeedFilterProps } from '@/kit/sheets/BaseFeedFilter';
import { SupervelmRequestStatus } from './SupervelmRequestStatus';

/** In the order of the sheet, with what the server calls them. */
export const OFFER_FILTERS = {
  all: undefined,
  pending: SupervelmRequestStatus.CREATED,
  accepted: SupervelmRequestStatus.ACCEPTED,
  revoked: SupervelmRequestStatus.REVOKED,
  declined: SupervelmRequestStatus.REJECTED,
  failed: SupervelmRequestStatus.FAILED,
  paymentFailed: SupervelmRequestStatus.FAILED_PAYMENT,
  expired: SupervelmRequestStatus.EXPIRED,
};

export type OfferFilter = keyof typeof OFFER_FILTERS;

/**
 * String keys come back in the order they are written, which gives the order of the sheet.
 * `Object.keys` types them as plain strings, hence the cast.
 */
const KEYS = Object.keys(OFFER_FILTERS) as OfferFilter[];

/**
 * The omitted props are set by the component itself; the others go on to `BaseFeedFilter`.
 */
interface SupervelmConsoleFeedFilterProps extends Omit<
  BaseFeedFilterProps,
  'label' | 'title' | 'children'
> {
  value: OfferFilter;
  onFilterChange: (filter: OfferFilter) => void;
}

/** Which offers the console lists. */
export function SupervelmConsoleFeedFilter({
  value,
  onFilterChange,
  ...filterProps
}: SupervelmConsoleFeedFilterProps) {
  const { i18n } = serviceLocator;
  return (
    <BaseFeedFilter
      {...filterProps}
      label={i18n.t(`supervelm.filter.${value}`)}
      title={i18n.t('supervelm.filterTitle')}
    >
      {(close) =>
        KEYS.map((filter) => (
          <MenuItemOption
            key={filter}
            borderless
            mode="radio"
            onPress={() => {
              onFilterChange(filter);
              close();
            }}
            selected={filter === value}
            testID={`${filter}Radio`}
            title={i18n.t(`supervelm.filter.${filter}`)}
          />
        ))
      }
    </BaseFeedFilter>
  );
}
