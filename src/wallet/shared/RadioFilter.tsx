import { useEffect, useRef } from 'react';

import { BaseFeedFilter, type BaseFeedFilterProps } from '@/kit/sheets/BaseFeedFilter';
import { RadioButton } from '@/kit/sheets/RadioButton';
import { SectionTitle } from '@/kit/sheets/SectionTitle';

/** In milliseconds. The sheet is on its way out before the list changes below it. */
const CLOSING_TIME = 200;

interface RadioFilterProps<Option extends string> extends Pick<
  BaseFeedFilterProps,
  'label' | 'title'
> {
  /** Above the options. */
  heading: string;
  /** The title of each. */
  options: Record<Option, string>;
  selected: Option;
  onChange: (option: Option) => void;
}

/** A button with a sheet in which one of several options is chosen. */
export function RadioFilter<Option extends string>({
  heading,
  options,
  selected,
  onChange,
  ...filterProps
}: RadioFilterProps<Option>) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return (
    <BaseFeedFilter small {...filterProps}>
      {(close) => (
        <>
          <SectionTitle>{heading}</SectionTitle>
          {(Object.keys(options) as Option[]).map((option) => (
            <RadioButton
              key={option}
              onPress={() => {
                close();
                clearTimeout(timer.current);
                timer.current = setTimeout(() => onChange(option), CLOSING_TIME);
              }}
              selected={option === selected}
              title={options[option]}
            />
          ))}
        </>
      )}
    </BaseFeedFilter>
  );
}
