/*
 * Fills in Page for a tab's first screen: it sets hasTabs, shows the header by default and passes
 * the remaining props on untouched.
 */
import type { ReactNode } from 'react';

import { VXLogo } from '@/components/kit/drawings/VXLogo';
import { DateSelector } from './DateSelector';
import { Header, type HeaderProps } from './Header';
import { Page, type PageProps } from './Page';

interface Props extends Omit<PageProps, 'header' | 'hasTabs' | 'isKeyboardAvoidingView' | 'ref'> {
  /** In place of the header. */
  headerComponent?: ReactNode;
  headerProps?: HeaderProps;
}

/** The frame of the screens that a tab opens with. */
export function MainPage({ headerVisible = true, headerProps, headerComponent, ...page }: Props) {
  // headerProps is spread last, so it can replace the logo or date row. A headerComponent replaces
  // this whole element.
  const header = (
    <Header
      topRowElement={<VXLogo width={108} />}
      bottomRowElement={<DateSelector />}
      {...headerProps}
    />
  );
  return (
    <Page {...page} hasTabs headerVisible={headerVisible} header={headerComponent ?? header} />
  );
}
