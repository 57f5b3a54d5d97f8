import Minus from 'lucide-react-native/icons/minus';
import Plus from 'lucide-react-native/icons/plus';
import { useState, type ReactNode } from 'react';
import { View, type StyleProp, type TextStyle } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

import { Pressable } from '../buttons/Pressable';
import { BaseText } from '../text/BaseText';
import { landsOnControl } from './landsOnControl';
import { NewBadge } from '../text/NewBadge';
import { getColor, tailwind } from '../style';
import { TitleText } from '../text/TitleText';

interface Props<HeadingKey extends string, ContentKey extends string> {
  data?: readonly Row<HeadingKey, ContentKey>[];
  /** The field that holds a row's heading. Headings differ from each other. */
  headingKeyName: HeadingKey;
  /** The field that holds what a row opens to: a text or an element. */
  contentKeyName: ContentKey;
  /** Otherwise opening a row closes the one that was open. */
  allowMultipleOpen?: boolean;
  /** Rows that are open at first. Without them the first one is, when only one can be. */
  defaultOpenIndices?: readonly number[];
  /** All rows are open at first, when several can be. */
  defaultOpen?: boolean;
  /** For content that is dragged or ticked: a press beside its controls leaves the row open. */
  togglesByHeadingOnly?: boolean;
  customPlusIcon?: ReactNode;
  customMinusIcon?: ReactNode;
  /** Of the last row. */
  hideBottomBorder?: boolean;
  /** Of each row. */
  accordionClasses?: string;
  rowClasses?: string;
  titleClasses?: string;
  titleStyles?: StyleProp<TextStyle>;
  contentClasses?: string;
}

type Row<HeadingKey extends string, ContentKey extends string> = Readonly<
  Record<HeadingKey, string> & Record<ContentKey, ReactNode> & { showNewBadge?: boolean }
>;

const NO_ROWS: readonly never[] = [];

/** Headings that open and close what stands below them. */
export function Accordion<HeadingKey extends string, ContentKey extends string>({
  data = NO_ROWS,
  headingKeyName,
  contentKeyName,
  allowMultipleOpen = false,
  defaultOpenIndices = NO_ROWS,
  defaultOpen = false,
  hideBottomBorder = true,
  accordionClasses = '',
  ...look
}: Props<HeadingKey, ContentKey>) {
  const [openRows, setOpenRows] = useState<readonly number[]>(() => {
    if (!allowMultipleOpen) return [defaultOpenIndices[0] ?? 0];
    if (defaultOpenIndices.length > 0 || !defaultOpen) return defaultOpenIndices;
    return data.map((_, index) => index);
  });
  const toggle = (row: number) =>
    setOpenRows((open) => {
      if (open.includes(row)) return open.filter((other) => other !== row);
      return allowMultipleOpen ? [...open, row] : [row];
    });
  return (
    <Animated.View entering={APPEAR} exiting={DISAPPEAR}>
      {data.map((row, index) => {
        const heading: string = row[headingKeyName];
        const hasBorder = index < data.length - 1 || !hideBottomBorder;
        return (
          <AccordionRow
            {...look}
            key={heading}
            accordionClasses={`${hasBorder ? 'border-b-1' : ''} ${accordionClasses}`}
            heading={heading}
            content={row[contentKeyName]}
            showNewBadge={row.showNewBadge}
            isOpen={openRows.includes(index)}
            onToggle={() => toggle(index)}
          />
        );
      })}
    </Animated.View>
  );
}

interface RowProps extends Pick<
  Props<string, string>,
  | 'accordionClasses'
  | 'togglesByHeadingOnly'
  | 'customPlusIcon'
  | 'customMinusIcon'
  | 'rowClasses'
  | 'titleClasses'
  | 'titleStyles'
  | 'contentClasses'
> {
  heading: string;
  content: ReactNode;
  showNewBadge?: boolean;
  isOpen: boolean;
  onToggle: () => void;
}

function AccordionRow({
  heading,
  content,
  showNewBadge = false,
  isOpen,
  onToggle,
  togglesByHeadingOnly = false,
  customPlusIcon = PLUS,
  customMinusIcon = MINUS,
  accordionClasses = '',
  rowClasses = '',
  titleClasses = '',
  titleStyles,
  contentClasses = '',
}: RowProps) {
  return (
    // Anywhere beside a control opens and closes the row; for the keyboard the heading does.
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={(event) => {
        if (!togglesByHeadingOnly && !landsOnControl(event)) onToggle();
      }}
      style={[BOX, tailwind(`py-6 ${accordionClasses}`)]}
    >
      <Pressable
        role="button"
        aria-expanded={isOpen}
        onPress={onToggle}
        style={tailwind(`flex-row items-center justify-between min-h-6 ${rowClasses}`)}
      >
        <View style={tailwind('flex-1 flex-row mr-3')}>
          <TitleText
            text={heading}
            classes={`text-md flex-shrink ${titleClasses}`}
            styles={titleStyles}
          />
          {showNewBadge && <NewBadge style={LIFTED} />}
        </View>
        {isOpen ? customMinusIcon : customPlusIcon}
      </Pressable>
      {isOpen && (
        <View style={tailwind(`self-start items-center mt-3 ${contentClasses}`)}>
          {typeof content === 'string' ? (
            <BaseText text={content} classes="text-base" numberOfLines={0} />
          ) : (
            content
          )}
        </View>
      )}
    </Pressable>
  );
}

const PLUS = <Plus size={20} color={getColor('teal')} />;
const MINUS = <Minus size={20} color={getColor('teal')} />;
const APPEAR = FadeIn.duration(200);
const DISAPPEAR = FadeOut.duration(200);
const BOX = { borderColor: '#cccccc', cursor: 'auto' } as const;
const LIFTED = { marginBottom: 6 };
