/*
 * Draws the search field and, below it, the names that fit the text. The text and its effects come
 * from useSearchedText, the names from useSuggestions, and the look-up state here decides whether
 * names are wanted at all. Typing and focusing start a look-up; submitting ends it at once, and
 * leaving both field and list ends it after a delay. Picking a name takes the same path as
 * submitting the typed text.
 */
import CircleX from 'lucide-react-native/icons/circle-x';
import Search from 'lucide-react-native/icons/search';
import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { TextInput, View } from 'react-native';

import { PressableButton } from '@/components/kit/buttons/PressableButton';
import { forgetPress } from '@/components/kit/buttons/restOfPress';
import { FACES, getColor, MAX_ZOOM_ALLOWED, tailwind, useTextStyle } from '@/components/kit/style';
import { useOnceDrawn } from '@/components/kit/useOnceDrawn';
import translate from '@/i18n';
import { SuggestionList } from './SuggestionList';
import { useSearchedText, type SearchUse } from './useSearchedText';
import { useSuggestions, type LookUp } from './useSuggestions';

/**
 * Holds for typing alone; on focus the text is looked up without a pause.
 */
const TYPING_PAUSE = 300;
/** A tap on a suggestion takes the focus first, and must still find it there. */
const CLOSING_DELAY = 300;

interface Props extends SearchUse {
  date: string;
  /** Of the products that the results will show. */
  filter?: string;
}

/** The field for the text that is searched for, with names of products that can be found. */
export function SearchScreenInputWithAutocomplete({ date, filter, ...use }: Props) {
  const textStyle = useTextStyle();
  const { text, canClear, ...search } = useSearchedText(use);
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  const [isFocused, setIsFocused] = useState(false);
  // Kept apart from the field's focus, as a keyboard user can move into the list while the field
  // is blurred.
  const [isInList, setIsInList] = useState(false);
  // The text to find names for and how long to wait first. Undefined means that no suggestions are
  // wanted.
  const [lookUp, setLookUp] = useState<LookUp>();
  // A look-up counts just while its text is still in the field. If "chicke" is cleared, here or by
  // another part of the screen, the texts differ and the look-up is dropped without being reset.
  const names = useSuggestions({
    date,
    filter,
    lookUp: lookUp?.text === text ? lookUp : undefined,
  });

  // Runs the closing timer when neither field nor list has the focus. Focus that returns to either
  // within 300 ms stops it, so moving from the field to a name keeps the list open.
  useEffect(() => {
    if (isFocused || isInList) return undefined;
    const timer = setTimeout(() => setLookUp(undefined), CLOSING_DELAY);
    return () => clearTimeout(timer);
  }, [isFocused, isInList]);

  // The text and the look-up are set together, so that they match on the next render; otherwise
  // the new look-up would be passed over.
  const type = (typed: string) => {
    forgetPress();
    search.type(typed);
    setLookUp({ text: typed, delay: TYPING_PAUSE });
  };
  const focus = () => {
    setIsFocused(true);
    // The field has the focus now, so a mark left by a list that closed under it must not keep the
    // closing timer from running later.
    setIsInList(false);
    setLookUp({ text, delay: 0 });
  };
  const submit = (wanted: string) => {
    // Blank text is not searched for, and the field keeps its focus.
    if (wanted.trim() === '') return;
    search.submit(wanted);
    // Closes the list now, without the closing delay. The look-up is not renewed, even though a
    // picked name becomes the field's text.
    setLookUp(undefined);
    input.current?.blur();
  };
  const submitTyped = useOnceDrawn(() => submit(text));

  return (
    <View style={tailwind('z-10')}>
      <View
        style={tailwind(
          `flex-row items-center h-12 pl-4 rounded-full border ${isFocused ? 'border-teal' : 'border-grey-medium'}`,
        )}
      >
        <Search size={20} color={getColor(isFocused ? 'teal' : 'grey-dark')} />
        <TextInput
          ref={input}
          testID="search-input-autocomplete"
          aria-label={translate('searchScreen.placeholder.default')}
          placeholder={translate(`searchScreen.placeholder.${isFocused ? 'focused' : 'default'}`)}
          placeholderTextColor={getColor('gray-500')}
          value={text}
          maxLength={LONGEST_TEXT}
          autoCorrect={false}
          autoComplete="off"
          enterKeyHint="search"
          submitBehavior="submit"
          rejectResponderTermination={false}
          maxFontSizeMultiplier={MAX_ZOOM_ALLOWED}
          onChangeText={type}
          onFocus={focus}
          onBlur={() => setIsFocused(false)}
          onSubmitEditing={submitTyped}
          style={textStyle(
            FACES.regular,
            'flex-1 min-w-0 h-full py-0 px-3 text-sm text-black',
            PLAIN,
          )}
        />
        {canClear && (
          <PressableButton
            testID="clear-search-button"
            accessibilityLabel={translate('searchScreen.clearAccessibilityLabel')}
            classes="w-12 h-full items-center justify-center"
            hitSlop={{}}
            onPress={search.clear}
          >
            <CircleX size={20} color={getColor('grey-dark')} />
          </PressableButton>
        )}
      </View>
      {names.length > 0 && (
        <SuggestionList
          names={names}
          onPick={submit}
          onFocus={() => setIsInList(true)}
          onBlur={() => setIsInList(false)}
        />
      )}
    </View>
  );
}

/** The search service refuses a text of more than 512 bytes. */
const LONGEST_TEXT = 150;

/** The border around the field shows the focus. */
const PLAIN = { outlineStyle: 'solid', outlineWidth: 0 } as const;
