/*
 * Draws a text centred between two horizontal rules, with classes for each part added after the
 * built-in ones.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';

interface Props {
  text: string;
  uppercase?: boolean;
  textClass?: string;
  /** Classes of the rules. */
  dividerClass?: string;
  containerClass?: string;
}

/** A word between two rules: "or". */
export function SplitDivider({
  text,
  uppercase = false,
  textClass = '',
  dividerClass = '',
  containerClass = '',
}: Props) {
  // One element can stand in two places. Each rule takes two fifths of the row: of a width of 300
  // that is 120 each, leaving 60 for the text.
  const rule = <View style={tailwind(`w-2/5 h-px bg-grey-medium ${dividerClass}`)} />;
  return (
    <View style={tailwind(`flex-row items-center justify-between ${containerClass}`)}>
      {rule}
      <TitleText
        text={uppercase ? text.toUpperCase() : text}
        classes={`text-sm text-center ${textClass}`}
      />
      {rule}
    </View>
  );
}
