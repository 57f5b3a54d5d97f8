/*
 * Draws a short text in a rounded pill with a teal border. The caller's classes follow the
 * built-in ones, which is how the sale row passes its own background and border width.
 */
import { View } from 'react-native';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';

interface Props {
  text: string;
  classes?: string;
  textClasses?: string;
  testID?: string;
}

export function BasicPill({ text, classes = '', textClasses = '', testID }: Props) {
  return (
    <View
      testID={testID}
      style={tailwind(
        `items-center justify-center px-2.5 py-0.5 rounded-full border border-teal ${classes}`,
      )}
    >
      <TitleText text={text} classes={`text-xs text-center ${textClasses}`} />
    </View>
  );
}
