/*
 * Offers the types of posts, and for some feeds a range of days, in a sheet that opens from a
 * filter button. The choices live in the store that the caller hands in: the options read what is
 * selected from it and write back to it. A type is written after the sheet was told to close,
 * while days go to the store as soon as `DateRangeFilter` confirms them.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { BaseFeedFilter, type BaseFeedFilterProps } from '@/kit/sheets/BaseFeedFilter';
import { RadioButton } from '@/kit/sheets/RadioButton';
import { SectionTitle } from '@/kit/sheets/SectionTitle';
import { DateRangeFilter, type DateRangeFilterProps } from './DateRangeFilter';

const TYPES = ['all', 'images', 'videos', 'blogs', 'audio'] as const;

/** In milliseconds. The sheet is out of the way before the feed changes below it. */
const CLOSING_TIME = 1000;

interface TypeStore {
  filter: string;
  setFilter(type: (typeof TYPES)[number]): void;
}

interface DatedStore extends TypeStore {
  range?: DateRangeFilterProps['range'];
  setDateRange: DateRangeFilterProps['onConfirm'];
  clearDateRange(): void;
}

/**
 * `dateRange: true` is accepted only with a store that can hold days, so checking that flag is
 * enough to use the date methods.
 */
type FilterOptionsProps = {
  /** For a feed that has none. */
  hideBlogs?: boolean;
  /** The days can be chosen too. */
  dateRange?: boolean;
} & ({ store: TypeStore; dateRange?: false } | { store: DatedStore; dateRange: true });

/** Lets the member choose which posts a feed shows. */
export function FeedFilter({
  containerStyles,
  hideLabel,
  ...options
}: Pick<BaseFeedFilterProps, 'containerStyles' | 'hideLabel'> & FilterOptionsProps) {
  const { i18n } = serviceLocator;
  return (
    <BaseFeedFilter
      containerStyles={containerStyles}
      hideLabel={hideLabel}
      title={`${i18n.t('filter')} ${i18n.t('feed')}`}
    >
      {(close) => <FilterOptions {...options} close={close} />}
    </BaseFeedFilter>
  );
}

/**
 * An observer of its own, because the store is read here, inside a function that the sheet calls,
 * and not while `FeedFilter` renders.
 */
const FilterOptions = observer(function FilterOptions({
  close,
  ...options
}: FilterOptionsProps & { close: () => void }) {
  const { i18n } = serviceLocator;
  // Good for the type alone. The days go through `options.store`, which the check of
  // `options.dateRange` narrows to a `DatedStore`.
  const { store } = options;
  return (
    <>
      <SectionTitle>{i18n.t('type')}</SectionTitle>
      {TYPES.filter((type) => type !== 'blogs' || !options.hideBlogs).map((type) => (
        <RadioButton
          key={type}
          onPress={() => {
            close();
            // Nothing clears this timer, so the choice arrives even if the options are unmounted
            // by then. Of two quick presses the later one wins.
            setTimeout(() => store.setFilter(type), CLOSING_TIME);
          }}
          selected={store.filter === type}
          title={i18n.t(`discovery.filters.${type}`)}
        />
      ))}
      {options.dateRange && (
        <>
          <SectionTitle>{i18n.t('wallet.date')}</SectionTitle>
          <DateRangeFilter
            clear={() => options.store.clearDateRange()}
            onConfirm={(start, end) => options.store.setDateRange(start, end)}
            range={options.store.range}
          />
        </>
      )}
    </>
  );
});
