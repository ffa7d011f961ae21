import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { BaseFeedFilter, type BaseFeedFilterProps } from '@/kit/sheets/BaseFeedFilter';
import { RadioButton } from '@/kit/sheets/RadioButton';
import { SectionTitle } from '@/kit/sheets/SectionTitle';

const TYPES = ['all', 'images', 'videos', 'blogs', 'audio'] as const;

/** In milliseconds. The sheet is out of the way before the feed changes below it. */
const CLOSING_TIME = 1000;

interface FeedFilterProps extends Pick<BaseFeedFilterProps, 'containerStyles'> {
  /** Of the feed. */
  store: { filter: string; setFilter(type: string): void };
}

/** Lets the member choose what kind of posts a feed shows. */
export const FeedFilter = observer(function FeedFilter({ store, ...props }: FeedFilterProps) {
  const { i18n } = serviceLocator;
  return (
    <BaseFeedFilter title={`${i18n.t('filter')} ${i18n.t('feed')}`} {...props}>
      {(close) => (
        <>
          <SectionTitle>{i18n.t('type')}</SectionTitle>
          {TYPES.map((type) => (
            <RadioButton
              key={type}
              onPress={() => {
                close();
                setTimeout(() => store.setFilter(type), CLOSING_TIME);
              }}
              selected={store.filter === type}
              title={i18n.t(`discovery.filters.${type}`)}
            />
          ))}
        </>
      )}
    </BaseFeedFilter>
  );
});
