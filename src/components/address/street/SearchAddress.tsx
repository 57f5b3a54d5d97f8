import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';

import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { Input } from '@/components/kit/inputs/Input';
import type { FieldInput, FieldMeta } from '@/components/kit/inputs/Input/fieldTypes';
import translate from '@/i18n';
import { plain } from '@/state/user/address';
import { readPlace, type ParsedAddress } from './parsedAddress';
import { Suggestions } from './Suggestions';
import { usePlaceSearch } from './usePlaceSearch';

interface Props {
  input: FieldInput;
  meta: FieldMeta & { submitFailed?: boolean };
  onAddressSelected: (place: ParsedAddress) => void;
  /** The stored street. */
  autoFillValue?: string;
  placeholder: string;
  height?: string;
  testID?: string;
}

/**
 * The street, chosen from suggestions. While the box shows another text than the street that was
 * chosen or stored, the form holds no street at all: it can't save one that the person doesn't see.
 */
export function SearchAddress({
  input,
  meta,
  onAddressSelected,
  autoFillValue = '',
  placeholder,
  height,
  testID,
}: Props) {
  const [held, setHeld] = useState(autoFillValue);
  const [text, setText] = useState(autoFillValue);
  const hold = (street: string) => {
    setHeld(street);
    setText(street);
    input.onChange(street);
  };

  const { search, suggest, choose, close, tryAgain } = usePlaceSearch((place, chosenLine) => {
    const found = readPlace(place, chosenLine);
    onAddressSelected(found);
    hold(found.addressName);
    input.onBlur();
  });

  const takeStored = useEffectEvent(() => {
    close();
    hold(autoFillValue);
  });
  useEffect(() => takeStored(), [autoFillValue]);

  // Suggestions open below the field, where the keyboard may cover them.
  const box = useRef<PagePart>(null);
  const reveal = useContext(RevealContext);
  const isListOpen = search.state !== 'closed';
  const makeRoom = useEffectEvent(() => box.current && reveal(box.current));
  useEffect(() => {
    if (isListOpen) makeRoom();
  }, [isListOpen]);

  const type = (typed: string) => {
    setText(typed);
    input.onChange(plain(typed) === plain(held) ? held : '');
    // The held street is looked up too: another town may have one of that name.
    if (typed.trim() === '') close();
    else suggest(typed);
  };

  const isOpen = text.trim() !== '' && plain(text) !== plain(held);
  // Pressing a suggestion takes the focus away. A message that came then would move the list.
  const isChoosing = meta.active || isListOpen;
  const touched = meta.submitFailed || (meta.touched && !isChoosing);

  return (
    <View ref={box} testID={testID}>
      <Input
        input={{ ...input, value: text, onChange: type }}
        meta={{ ...meta, touched }}
        errorText={isOpen ? translate('deliveryAddress.search.chooseFromList') : undefined}
        placeholder={placeholder}
        inputContentType="streetAddressLine1"
        height={height}
        InputTestID="street"
      />
      <Suggestions search={search} onChoose={choose} onTryAgain={tryAgain} />
    </View>
  );
}
