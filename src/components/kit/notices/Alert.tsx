/*
 * Draws a coloured box with an icon, a title and a text, which can be pressed as a whole or closed
 * by a cross. The type picks the look and also decides whether the words are announced: an error
 * passes its text through `useLiveText`, the others stay quiet. Whether `onPress` is given decides
 * if the box behaves as a button or as a plain alert. Closing is kept in the component's own
 * state, so the parent need not remove it.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleX from 'lucide-react-native/icons/circle-x';
import Info from 'lucide-react-native/icons/info';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';

import { useLiveText } from '../announce';
import { BaseText } from '../text/BaseText';
import { CloseButton } from '../buttons/CloseButton';
import { COLUMN_WIDTH } from '../layout/column';
import { styleOf, tailwind } from '../style';
import { TitleText } from '../text/TitleText';
import { TouchableDebounce } from '../buttons/TouchableDebounce';

/**
 * These values are also the keys of `LOOKS`, so a type added here needs a look there before
 * `LOOKS[type]` compiles.
 */
export const TYPES = { INFO: 'info', WARN: 'warn', ERROR: 'error', ALERT: 'alert' } as const;

export type AlertType = (typeof TYPES)[keyof typeof TYPES];

interface Props {
  /**
   * Without a type the box gets no colours from `LOOKS`, and no icon but a custom one.
   */
  type?: AlertType;
  /**
   * An element is drawn as well as a string, but only strings are announced.
   */
  title?: ReactNode;
  desc?: ReactNode;
  /**
   * When false it hides the custom icon too.
   */
  showIcon?: boolean;
  /** Stands in place of the type's icon. */
  customIcon?: ReactNode;
  showCloseButton?: boolean;
  onPress?: () => void;
  onClose?: () => void;
  testID?: string;
  /** Classes of the box. */
  alertStyleClasses?: string;
  /**
   * Of the text alone; the title does not get them.
   */
  textClasses?: string;
  /** Of the title and of the text, each; 0 draws every line. */
  numberOfLines?: number;
}

/** The icon is a darker shade of the border, or it could hardly be seen on the ground. */
const LOOKS = {
  info: { border: '#009688', ground: '#e0f2f1', icon: '#00756B', Icon: Info },
  warn: { border: '#ffc107', ground: '#fff9c4', icon: '#8A5A00', Icon: TriangleAlert },
  error: { border: '#f44336', ground: '#ffebee', icon: '#C62828', Icon: CircleX },
  alert: { border: '#ffc107', ground: '#fff9c4', icon: '#8A5A00', Icon: CircleAlert },
};

/** A notice between the things of a page. Closed by its cross, it stays away until it is drawn anew. */
export function Alert({
  type,
  title = '',
  desc = '',
  showIcon = true,
  customIcon,
  showCloseButton = false,
  onPress,
  onClose,
  testID = '',
  alertStyleClasses = '',
  textClasses = '',
  numberOfLines = 4,
}: Props) {
  // Lives as long as the component is mounted: new props do not bring a closed alert back.
  const [isDismissed, setIsDismissed] = useState(false);
  const isNews = type === 'error';
  // The hook runs on every render, with `false` for what is no error. Empty parts are left out, so
  // a title "Declined" without a text gives "Declined" and no stray line break.
  const live = useLiveText(
    isNews && [title, desc].filter((part) => part && typeof part === 'string').join('\n'),
  );
  // Must stay below the hooks, which React needs in the same order on each render.
  if (isDismissed) return null;
  const look = type && LOOKS[type];
  return (
    <View
      style={[
        look && { borderColor: look.border, backgroundColor: look.ground },
        styleOf(`border rounded-sm ${alertStyleClasses}`, { maxWidth: COLUMN_WIDTH }),
      ]}
    >
      <TouchableDebounce
        testID={testID}
        aria-live={isNews ? live : undefined}
        onPress={onPress}
        opacity={onPress ? 0.5 : 1}
        role={onPress ? 'button' : 'alert'}
        tabIndex={onPress ? 0 : -1}
        style={!onPress && NOT_PRESSABLE}
        classes={`flex-row items-start p-3 ${showCloseButton ? 'pr-10' : ''}`}
      >
        {showIcon && (
          <View style={tailwind('mr-2')}>
            {customIcon ?? (look && <look.Icon size={20} color={look.icon} />)}
          </View>
        )}
        <View style={tailwind('flex-1 flex-col')}>
          {Boolean(title) && (
            <TitleText text={title} classes="text-sm" numberOfLines={numberOfLines} />
          )}
          {Boolean(desc) && (
            <BaseText
              text={desc}
              classes={`text-sm text-black ${textClasses}`}
              numberOfLines={numberOfLines}
            />
          )}
        </View>
      </TouchableDebounce>
      {showCloseButton && (
        <CloseButton
          imageStyles={{ width: 12 }}
          hitSlop={CLOSE_SLOP}
          onPress={() => {
            // The alert hides itself first, so the cross works without an `onClose` as well.
            setIsDismissed(true);
            onClose?.();
          }}
        />
      )}
    </View>
  );
}

const NOT_PRESSABLE = { cursor: 'auto' } as const;
/**
 * Reaches 30 beyond the button on each side, as the cross is drawn only 12 wide.
 */
const CLOSE_SLOP = { top: 30, right: 30, bottom: 30, left: 30 };
