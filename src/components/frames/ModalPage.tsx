/*
 * Lays out a modal on top of Page: a heading row with a close button, an optional subheading, the
 * children and a closing space. Page does the scrolling and safe-area work; the picked props reach
 * it unchanged. Unlike Page itself, a modal doesn't scroll unless scrollEnabled is passed.
 */
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { BaseText } from '@/components/kit/text/BaseText';
import { COLUMN } from '@/components/kit/layout/column';
import { ModalCloseButton } from '@/components/kit/buttons/ModalCloseButton';
import { Page, type PageProps } from './Page';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { useBrowserTitle } from './useBrowserTitle';

interface Props extends Pick<
  PageProps,
  | 'children'
  | 'isScrollView'
  | 'isReadOnly'
  | 'showCCExpiry'
  | 'skeleton'
  | 'showSkeleton'
  | 'isFullWidth'
  | 'isWide'
  | 'hasTabs'
  | 'testID'
  | 'scrollViewContentContainerStyles'
  | 'scrollEnabled'
  | 'ref'
  | 'scrollViewRef'
> {
  /**
   * Replaces the default pb-4 instead of adding to it, and ends up on Page's scrolling area.
   */
  pageClasses?: string;
  headingText?: string;
  /** The size of the heading. */
  headingClasses?: string;
  headingNumberOfLines?: number;
  headingStyles?: StyleProp<TextStyle>;
  headingContainerClasses?: string;
  headerContainerClasses?: string;
  /**
   * When off, the button is not rendered, so onClose has nothing to call it.
   */
  closeEnabled?: boolean;
  /** Without it the close button goes back. */
  onClose?: () => void;
  closeButtonClasses?: string;
  subHeadingText?: string;
  subHeadingClasses?: string;
  /** Of the space that ends the page. */
  bottomViewStyles?: StyleProp<ViewStyle>;
}

/** The frame of modal screens: a heading beside a way to close. */
export function ModalPage({
  children,
  scrollEnabled = false,
  pageClasses = 'pb-4',
  headingText = '',
  headingClasses = 'text-2xl',
  headingNumberOfLines = 2,
  headingStyles,
  headingContainerClasses = '',
  headerContainerClasses = '',
  closeEnabled = true,
  onClose,
  closeButtonClasses = '',
  subHeadingText = '',
  subHeadingClasses = '',
  bottomViewStyles,
  ...page
}: Props) {
  // Runs even for an empty heading, since a hook can't be called conditionally.
  useBrowserTitle(headingText);
  // Only the children reach the edges of the screen.
  const margin = page.isFullWidth ? 'px-4' : '';
  // Decides who carries the bottom margin: the heading row has mb-4 only when no subheading
  // follows, otherwise the subheading brings its own.
  const hasSubHeading = subHeadingText !== '';
  return (
    <Page {...page} classes={pageClasses} scrollEnabled={scrollEnabled}>
      <View
        style={[
          !page.isWide && COLUMN,
          tailwind(
            `w-full flex-row items-center pt-1 ${margin} ${hasSubHeading ? '' : 'mb-4'} ${headerContainerClasses}`,
          ),
        ]}
      >
        <View style={tailwind(`flex-1 justify-center ${headingContainerClasses}`)}>
          {headingText !== '' && (
            <TitleText
              text={headingText}
              isPageName
              classes={headingClasses}
              styles={headingStyles}
              numberOfLines={headingNumberOfLines}
            />
          )}
        </View>
        {closeEnabled && <ModalCloseButton classes={closeButtonClasses} onPress={onClose} />}
      </View>
      {hasSubHeading && (
        <BaseText text={subHeadingText} classes={`text-base mb-4 ${margin} ${subHeadingClasses}`} />
      )}
      {children}
      <View style={[SPACER, bottomViewStyles]} />
    </Page>
  );
}

/**
 * bottomViewStyles comes after this in the style array, so a height given there wins over 20.
 */
const SPACER = { height: 20 };
