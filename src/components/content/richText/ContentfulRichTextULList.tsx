/*
 * Draws a bulleted list whose roles tell assistive technology what is a list and what is an item.
 */
import type { ReactNode } from 'react';
import { View, type StyleProp, type TextStyle } from 'react-native';

import { BaseText } from '@/components/kit/text/BaseText';
import { tailwind } from '@/components/kit/style';

export const ContentfulRichTextULList = ({ children }: { children: ReactNode }) => (
  <View role="list">{children}</View>
);

interface ItemProps {
  text: ReactNode;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * The bullet is a text of its own, so a long item wraps beside it and not beneath it.
 */
export const ContentfulRichTextULListItem = ({ text, textStyle }: ItemProps) => (
  <View role="listitem" style={tailwind('flex-row p-1 px-2')}>
    <BaseText text="•" classes="text-base mr-2" />
    <BaseText text={text} classes="text-base flex-1" styles={textStyle} />
  </View>
);
