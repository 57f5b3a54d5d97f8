import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { IS_ANDROID } from '@/services/device/platform';
import { SHADOWS, styleOf, tailwind } from '../style';

interface Props {
  children?: ReactNode;
  /** Found on the body, not on the outer box. */
  testID?: string;
  /** Reaches the edges of the page, with square corners. */
  fullWidth?: boolean;
  /** Classes of the body. */
  classes?: string;
  classesContainer?: string;
  /** Replaces the shadow; an empty one casts none. */
  shadowProps?: ViewStyle;
  styles?: StyleProp<ViewStyle>;
  /** A picture at the right edge, behind the text. */
  BackgroundImage?: ReactNode;
  renderTitle?: () => ReactNode;
}

/** The white box that groups what belongs together. */
export function Card({
  children,
  testID,
  fullWidth = false,
  classes = '',
  classesContainer = '',
  shadowProps = SHADOWS.card,
  styles,
  BackgroundImage,
  renderTitle,
}: Props) {
  const width = fullWidth ? `-mx-4 ${IS_ANDROID ? 'px-4' : ''}` : 'rounded-md';
  const body = (
    <>
      {renderTitle?.()}
      <View testID={testID} style={tailwind(`px-4 ${fullWidth ? 'py-2' : ''} ${classes}`)}>
        {children}
      </View>
    </>
  );
  return (
    <View
      style={styleOf(`bg-white flex-col mt-3 z-10 ${width} ${classesContainer}`, [
        shadowProps,
        styles,
      ])}
    >
      {BackgroundImage ? (
        <View style={tailwind('overflow-hidden rounded-md')}>
          <View style={tailwind('absolute right-0 top-0 bottom-0 flex-col justify-center p-1')}>
            {BackgroundImage}
          </View>
          {body}
        </View>
      ) : (
        body
      )}
    </View>
  );
}
