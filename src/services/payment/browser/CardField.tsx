/*
 * Draws the three inputs of a card and tells its form only the state that `stateOf` derives from
 * them. The digits are held twice: in the component's state for drawing, and in the module's
 * `entries`, from which `lastEntry` reads the field typed in last. A field's entry leaves the map
 * when the field unmounts.
 */
import { useEffect, useId, useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import type { CardFieldProps } from '../types';
import {
  PARTS,
  shownText,
  stateOf,
  validityOf,
  withTyped,
  type CardEntry,
  type CardPart,
} from './cardEntry';

/** What the open fields hold; the one that was typed in last stands last. */
const entries = new Map<string, CardEntry>();

/**
 * A map keeps the order of insertion, so its last value is the latest. Undefined until something
 * is typed in an open field.
 */
export const lastEntry = (): CardEntry | undefined => [...entries.values()].at(-1);

const AUTO_COMPLETE = { number: 'cc-number', expiration: 'cc-exp', cvc: 'cc-csc' } as const;

/** Tells its form how far the person got, and never what they typed. */
export function CardField({ placeholders, labels, look, onChange }: CardFieldProps) {
  const id = useId();
  const [entry, setEntry] = useState<CardEntry>({ number: '', expiration: '', cvc: '' });
  const inputs = useRef(new Map<CardPart | undefined, ComponentRef<typeof TextInput> | null>());
  useEffect(() => () => void entries.delete(id), [id]);

  const type = (part: CardPart, text: string) => {
    // Starts from the map because `entry` is as old as the last drawing: if two parts change
    // before the next one, the second change would otherwise undo the first.
    const next = withTyped(entries.get(id) ?? entry, part, text);
    // Setting a key that exists keeps its old place, so it is removed first to move to the end.
    entries.delete(id);
    entries.set(id, next);
    setEntry(next);
    onChange(stateOf(next));
    // A finished part hands the focus to the next. After `cvc` the index runs past the end, the
    // lookup finds no input and the focus stays.
    if (validityOf(next, part) === 'Valid') {
      inputs.current.get(PARTS[PARTS.indexOf(part) + 1])?.focus();
    }
  };

  return (
    <View style={styles.field}>
      {PARTS.map((part) => {
        // A part that still lacks digits is 'Incomplete', so nothing turns red while the person is
        // typing towards the full length.
        const isWrong = validityOf(entry, part) === 'Invalid';
        return (
          <TextInput
            key={part}
            ref={(input) => void inputs.current.set(part, input)}
            testID={`card-${part}`}
            aria-label={labels[part]}
            aria-invalid={isWrong}
            placeholder={placeholders[part].trim()}
            placeholderTextColor={look.placeholderColor}
            inputMode="numeric"
            autoComplete={AUTO_COMPLETE[part]}
            value={shownText(entry, part)}
            onChangeText={(text) => type(part, text)}
            style={[
              styles.input,
              part === 'number' ? styles.wide : styles.half,
              {
                fontFamily: look.fontFamily,
                fontSize: look.fontSize,
                color: isWrong ? look.textErrorColor : look.textColor,
                borderColor: isWrong ? look.textErrorColor : look.borderColor,
              },
            ]}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  input: { height: 50, paddingHorizontal: 8, borderWidth: 1, borderRadius: 4, outlineOffset: -1 },
  wide: { width: '100%' },
  half: { flex: 1, minWidth: 0 },
});
