/*
 * Builds one block of content, from the optional header and cross through the headings to the
 * children, and then picks what holds it. A page scrolls by itself unless `scrollEnabled` is off
 * or the sheet around it reports through SheetContext that its body scrolls already. Some
 * combinations of props skip all of this and give back the bare children.
 */
import type { BottomSheetScrollViewMethods } from '@gorhom/bottom-sheet';
import { useContext, type ReactNode, type Ref } from 'react';
import { View } from 'react-native';

import { BaseText } from '../text/BaseText';
import { ModalCloseButton } from '../buttons/ModalCloseButton';
import { SheetContext } from './SheetContext';
import { SheetScrollView } from './SheetScrollView';
import { tailwind } from '../style';
import { TitleText } from '../text/TitleText';

interface Props {
  children?: ReactNode;
  headingText?: string;
  headingClasses?: string;
  headingNumberOfLines?: number;
  headingContainerClasses?: string;
  subHeadingText?: string;
  subHeadingClasses?: string;
  hasHeaderComponent?: boolean;
  /** With `hasHeaderComponent` it opens the page, above everything else. */
  headerComponent?: ReactNode | (() => ReactNode);
  /** Off, as without `isKeyboardAvoidingView`: the children alone. */
  isScrollView?: boolean;
  /** The children are a skeleton, which keeps the page around it. */
  showSkeleton?: boolean;
  /**
   * Off, it outranks `showSkeleton`: the children come back alone even while they are a skeleton.
   */
  isKeyboardAvoidingView?: boolean;
  /** Where the body of the sheet scrolls, its page never does. */
  scrollEnabled?: boolean;
  /** Classes of the scrolling content. */
  scrollViewContentContainerStyles?: string;
  /** Over the margins of its parent. */
  isFullWidth?: boolean;
  classes?: string;
  closeEnabled?: boolean;
  /**
   * All that the cross does. The page never dismisses the sheet itself, so without this a press
   * has no effect.
   */
  onClose?: () => void;
  closeButtonClasses?: string;
  /**
   * Reaches only the page's own scroll view. Where the page does not scroll, nothing is attached
   * to it.
   */
  ref?: Ref<BottomSheetScrollViewMethods>;
}

/** A page inside a sheet: a way to close it, headings, the content. */
export function BottomSheetPage({
  children,
  headingText = '',
  headingClasses = 'text-2xl',
  headingNumberOfLines = 2,
  headingContainerClasses = '',
  subHeadingText = '',
  subHeadingClasses = '',
  hasHeaderComponent = false,
  headerComponent,
  isScrollView = true,
  showSkeleton = false,
  isKeyboardAvoidingView = true,
  scrollEnabled = true,
  scrollViewContentContainerStyles = '',
  isFullWidth = false,
  classes = '',
  closeEnabled = true,
  onClose,
  closeButtonClasses = '',
  ref,
}: Props) {
  const sheet = useContext(SheetContext);
  // With `isScrollView` off, a page shows its frame while `showSkeleton` is on and loses it once
  // that goes off. Headings, cross and classes are dropped along with it.
  if (!isKeyboardAvoidingView || (!isScrollView && !showSkeleton)) return children;

  const pageStyle = tailwind(`flex-1 bg-white ${isFullWidth ? '-mx-2' : 'px-4'} ${classes}`);
  const contentStyle = tailwind(`flex-grow pb-4 ${scrollViewContentContainerStyles}`);
  // A `headerComponent` function is called in place, not mounted as a component, so hooks in it
  // would count as the page's own. A subheading takes away the heading's bottom margin, which
  // keeps the two together.
  const content = (
    <>
      {hasHeaderComponent &&
        (typeof headerComponent === 'function' ? headerComponent() : headerComponent)}
      {closeEnabled && (
        <View style={tailwind(`w-full flex-row ${closeButtonClasses}`)}>
          <ModalCloseButton onPress={() => onClose?.()} />
        </View>
      )}
      {headingText !== '' && (
        <View
          style={tailwind(
            `flex-row justify-center ${subHeadingText ? '' : 'mb-4'} ${headingContainerClasses}`,
          )}
        >
          <TitleText
            text={headingText}
            role="heading"
            classes={`text-center flex-shrink ${headingClasses}`}
            numberOfLines={headingNumberOfLines}
          />
        </View>
      )}
      {subHeadingText !== '' && (
        <BaseText text={subHeadingText} classes={`text-base ${subHeadingClasses}`} />
      )}
      {children}
      <View style={SPACER} />
    </>
  );
  // Both styles are kept on plain Views, so the page looks alike whether or not it scrolls.
  if (!scrollEnabled || sheet?.doesBodyScroll) {
    return (
      <View style={pageStyle}>
        <View style={contentStyle}>{content}</View>
      </View>
    );
  }
  return (
    <SheetScrollView ref={ref} style={pageStyle} contentContainerStyle={contentStyle}>
      {content}
    </SheetScrollView>
  );
}

/** @public */
export default BottomSheetPage;

/**
 * Declared below its use, which works because it is read only when a page renders, after the
 * module has run.
 */
const SPACER = { height: 20 };
