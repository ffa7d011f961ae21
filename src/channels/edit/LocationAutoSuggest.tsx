/*
 * Suggests towns and cities from the server below a text field while the member types. Each
 * keystroke goes to the parent at once, since the parent owns the value, and from three characters
 * on also to a delayed search. A ref keeps the newest text, by which a late reply to an older one
 * is recognised and dropped. Choosing a suggestion writes its name into the field and hides the
 * list.
 */
import { compact } from 'es-toolkit/array/compact';
import { useRef, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MPressable } from '@/kit/buttons/MPressable';
import { useDebouncedCallback } from '@/kit/controls/useDebouncedCallback';
import { InputContainer, type InputContainerProps } from '@/kit/inputs/InputContainer';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { MText } from '@/kit/typography/MText';

const SHORTEST_QUERY = 3;

const styles = themedStyleSheet({
  row: ['paddingHorizontal4x', 'paddingVertical3x'],
  text: ['fontL', 'colorSecondaryText'],
});

interface Place {
  address: { town?: string; city?: string; state?: string };
}

interface PlacesReply {
  status: string;
  results: Place[];
}

interface LocationAutoSuggestProps extends Pick<InputContainerProps, 'onFocus'> {
  value: string;
  onChangeText: (text: string) => void;
}

/** A field for a place, with those that begin like what is typed. */
export function LocationAutoSuggest({ value, onChangeText, onFocus }: LocationAutoSuggestProps) {
  const { i18n } = serviceLocator;
  const [places, setPlaces] = useState<readonly Place[]>([]);
  const [isLoading, setLoading] = useState(false);
  const [isTyping, setTyping] = useState(false);
  // A ref and not state, because findPlaces has to compare with the present text, not with that of
  // the render it was made in.
  const latest = useRef(value);

  const findPlaces = async (q: string) => {
    try {
      const reply = await serviceLocator.api.get<PlacesReply>('api/v1/geolocation/list', { q });
      if (reply.status !== 'success') throw new Error('geolocation failed');
      // With Osl and then Oslo asked for, a reply to Osl that comes last finds Oslo in the ref and
      // leaves the list alone.
      if (latest.current === q) setPlaces(reply.results);
    } catch (failure) {
      serviceLocator.log.exception('[location autoSuggest]', failure);
    }
    // Also reached after a failure, or the spinner would stay. An outdated reply leaves the
    // spinner to the newer text.
    if (latest.current === q) setLoading(false);
  };
  const search = useDebouncedCallback((q: string) => void findPlaces(q), 400, []);
  const type = (text: string) => {
    latest.current = text;
    onChangeText(text);
    setTyping(true);
    const isQuery = text.length >= SHORTEST_QUERY;
    setLoading(isQuery);
    if (isQuery) search(text);
  };
  const choose = (name: string) => {
    latest.current = name;
    onChangeText(name);
    setTyping(false);
  };

  return (
    <>
      <InputContainer
        onChangeText={type}
        onFocus={onFocus}
        placeholder={i18n.t('channel.edit.location')}
        value={value}
      />
      {isTyping && value.length >= SHORTEST_QUERY && isLoading && <CenteredLoading />}
      {isTyping &&
        value.length >= SHORTEST_QUERY &&
        !isLoading &&
        places.map(({ address: { town, city, state } }, index) => {
          // A place with the town Voss and the state Vestland is listed as "Voss, Vestland" but
          // writes just "Voss". One with neither town nor city gets no row.
          const name = city || town;
          return name ? (
            <MPressable key={index} onPress={() => choose(name)} style={styles.row}>
              <MText style={styles.text}>
                {compact([compact([town, city]).join(' '), state]).join(', ')}
              </MText>
            </MPressable>
          ) : null;
        })}
    </>
  );
}
