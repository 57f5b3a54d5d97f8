import { useContext, useEffect, type ReactNode } from 'react';
import { View } from 'react-native';

import { useIsWeekFetching, useSelectedDeliveryDate } from '@/hooks/delivery';
import { BottomSheetPage } from '@/components/kit/sheets/BottomSheetPage';
import { SheetContext } from '@/components/kit/sheets/SheetContext';
import { tailwind } from '@/components/kit/style';

interface Props {
  /** The body; without it the children are. */
  component?: ReactNode;
  children?: ReactNode;
  hasHeaderComponent?: boolean;
  /** With `hasHeaderComponent` it stands above the body. */
  headerComponent?: ReactNode | (() => ReactNode);
  /** Of the outermost view. */
  classes?: string;
  /** Of the page. */
  containerClasses?: string;
  /** Of the page's content. */
  scrollViewClasses?: string;
  scrollEnabled?: boolean;
  /**
   * The customer has just taken back the skip of a week here: the sheet goes when that is done. Its
   * owner turns it off again in `onDismiss`, or the sheet would not stay open the next time.
   */
  didUserUnskip?: boolean;
  testID?: string;
}

/** The standard body of a sheet. */
export function BottomSheetModal({
  children,
  component = children,
  hasHeaderComponent,
  headerComponent,
  classes = '',
  containerClasses,
  scrollViewClasses,
  scrollEnabled,
  didUserUnskip = false,
  testID,
}: Props) {
  const sheet = useContext(SheetContext);
  const isUnskipping = useIsWeekFetching(useSelectedDeliveryDate());
  const isDone = didUserUnskip && !isUnskipping;
  useEffect(() => {
    if (isDone) sheet?.dismiss();
  }, [isDone, sheet]);
  return (
    <View testID={testID} style={tailwind(`h-full ${classes}`)}>
      <BottomSheetPage
        closeEnabled={false}
        classes={containerClasses}
        scrollViewContentContainerStyles={scrollViewClasses}
        scrollEnabled={scrollEnabled}
        hasHeaderComponent={hasHeaderComponent}
        headerComponent={headerComponent}
      >
        {component}
      </BottomSheetPage>
    </View>
  );
}

/** @public */
export default BottomSheetModal;
