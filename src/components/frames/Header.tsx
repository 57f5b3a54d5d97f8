import { useContext, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';

import { BackButton } from '@/components/kit/buttons/BackButton';
import { BoxProgress } from './BoxProgress';
import { CartButton } from './CartButton';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { SHADOWS, tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { useBrowserTitle } from './useBrowserTitle';

export interface HeaderProps extends Omit<ViewProps, 'style'> {
  title?: string;
  /** In place of a title. */
  topRowElement?: ReactNode;
  isBackButtonVisible?: boolean;
  /** Runs before the back button goes back. */
  onAddressEditCancel?: () => void;
  /** In place of the cart button; `null` leaves the corner empty. */
  topRowRightButton?: ReactNode;
  showCartButton?: boolean;
  sourceSKU?: string;
  bottomRowElement?: ReactNode;
  /** How much is missing for free delivery. Remote values come as numbers. */
  showDeliveryFeeProgress?: boolean | number;
  /** How much is missing for the box to be sent. It comes before the fee, in the same place. */
  showMinimum?: boolean;
  hasShadow?: boolean;
}

/** The bar at the top of a page. */
export function Header({
  title = '',
  topRowElement,
  isBackButtonVisible = false,
  onAddressEditCancel,
  topRowRightButton,
  showCartButton = true,
  sourceSKU = '',
  bottomRowElement,
  showDeliveryFeeProgress = false,
  showMinimum = false,
  hasShadow = true,
  ...container
}: HeaderProps) {
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  useBrowserTitle(title);
  const cartButton = showCartButton && <CartButton sourceSKU={sourceSKU} />;
  return (
    <View
      {...container}
      style={[
        tailwind(`w-full px-4 py-2 z-10 ${hasShadow ? 'bg-white' : 'bg-grey-light'}`),
        hasShadow && SHADOWS.header,
      ]}
    >
      <View
        style={tailwind(`flex-row items-center min-h-10 z-10 ${bottomRowElement ? 'mb-2' : ''}`)}
      >
        <View style={tailwind('flex-1 flex-row items-center')}>
          {isBackButtonVisible && <BackButton onPress={onAddressEditCancel} />}
          {title === '' ? (
            topRowElement
          ) : (
            <TitleText
              testID="header__title-text"
              isPageName
              text={title}
              classes={`flex-shrink ${isBackButtonVisible ? 'ml-3' : ''} ${hasActiveZoomText ? 'text-sm' : 'text-base'}`}
              styles={TITLE}
              numberOfLines={2}
            />
          )}
        </View>
        <View style={tailwind('flex-shrink-0 ml-2')}>
          {topRowRightButton === undefined ? cartButton : topRowRightButton}
        </View>
      </View>
      {bottomRowElement && (
        <View
          testID="header__bottom-row"
          style={tailwind(
            `flex-row items-center justify-around ${hasActiveZoomText ? 'h-10' : 'h-6'}`,
          )}
        >
          {bottomRowElement}
        </View>
      )}
      {(Boolean(showDeliveryFeeProgress) || showMinimum) && (
        <BoxProgress showsFee={!!showDeliveryFeeProgress} showsMinimum={showMinimum} />
      )}
    </View>
  );
}

const TITLE = { lineHeight: 22 };
