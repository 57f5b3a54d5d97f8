import type { ReactNode } from 'react';

import { Header, type HeaderProps } from './Header';
import { Page, type PageProps } from './Page';

interface Props extends Pick<
  PageProps,
  | 'children'
  | 'footer'
  | 'classes'
  | 'hasTabs'
  | 'headerVisible'
  | 'headingText'
  | 'showCCExpiry'
  | 'testID'
  | 'skeleton'
  | 'showSkeleton'
  | 'isScrollView'
  | 'isReadOnly'
  | 'isFullWidth'
  | 'isWide'
  | 'isKeyboardAvoidingView'
  | 'ref'
  | 'scrollViewRef'
> {
  title?: string;
  /** The product from whose page the cart is opened. */
  sourceSKU?: string;
  showCartButton?: boolean;
  /** The header's bottom row. */
  pillList?: ReactNode;
  headerProps?: HeaderProps;
  /** Off: the plain header with the cart button alone. `headerVisible` takes the header away. */
  showHeader?: boolean;
}

/** The frame of the screens that are opened from another: with a way back. */
export function SecondaryPage({
  title = '',
  sourceSKU = '',
  showCartButton = true,
  pillList,
  headerProps,
  showHeader = true,
  headerVisible = true,
  ...page
}: Props) {
  const header = showHeader ? (
    <Header
      title={title}
      sourceSKU={sourceSKU}
      showCartButton={showCartButton}
      bottomRowElement={pillList}
      isBackButtonVisible
      {...headerProps}
    />
  ) : undefined;
  return <Page {...page} headerVisible={headerVisible} header={header} />;
}
