import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { InputContainer } from '@/kit/inputs/InputContainer';

/** Room for four lines; a longer note scrolls, so that the button stays above the keyboard. */
const styles = StyleSheet.create({ note: { height: 100, textAlignVertical: 'top' } });

/** For a reason in the member's own words. */
export function NoteForm({ onSubmit }: { onSubmit: (note: string) => void }) {
  const { i18n } = serviceLocator;
  const [note, setNote] = useState('');
  const submit = useSingleTap(() => onSubmit(note));
  return (
    <>
      <InputContainer
        accessibilityLabel={i18n.t('reports.explain')}
        autofocus
        multiline
        numberOfLines={4}
        onChangeText={setNote}
        placeholderText={i18n.t('reports.explain')}
        style={styles.note}
        value={note}
      />
      <Button align="center" onPress={submit} top="L">
        {i18n.t('settings.submit')}
      </Button>
    </>
  );
}
