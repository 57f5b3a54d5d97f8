import type { ComponentProps } from 'react';
import { View, type ViewProps } from 'react-native';

import { useLiveText } from '../announce';
import { BaseText } from '../text/BaseText';

interface Props extends ViewProps {
  /** The words of it that are read out. */
  says: string;
}

/** What appears in answer to something, and is read out wherever the person is. */
export function News({ says, ...view }: Props) {
  const live = useLiveText(says);
  // Android leaves out a view that draws nothing, and what it says with it.
  return <View role="alert" aria-live={live} collapsable={false} {...view} />;
}

type TextProps = ComponentProps<typeof BaseText> & { text: string };

/** News of one sentence. */
export const NewsText = (props: TextProps) => (
  <News says={props.text}>
    <BaseText {...props} />
  </News>
);
