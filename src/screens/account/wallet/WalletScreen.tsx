import { useRef } from 'react';
import { View } from 'react-native';

import { useContentfulDynamicPageByCode } from '@/components/content/pages';
import { useIsContentAwaited } from '@/components/content/useIsContentAwaited';
import { getCapText } from '@/components/coupons/boxTexts';
import { DiscountInfo, type DiscountInfoHandle } from '@/components/coupons/DiscountInfo';
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { Card } from '@/components/kit/layout/Card';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { tailwind } from '@/components/kit/style';
import { useOrdersWithCouponDetails } from '@/hooks/coupons';
import { useSelectedDeliveryDate } from '@/hooks/delivery';
import { useGoToMain, useRewardsNavigation } from '@/hooks/navigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useHasActiveSubscription } from '@/hooks/user';
import translate from '@/i18n';
import { fetchCouponId } from '@/state/coupon/actions';
import { selectDiscountsStatus, selectPromoBoxDiscounts } from '@/state/coupon/selectors';
import { formatCouponValue } from '@/state/coupon/texts';
import { BannerRoom } from './BannerRoom';
import { PageStandIn } from './PageStandIn';
import { WalletDiscounts } from './WalletDiscounts';
import { WalletSummary } from './WalletSummary';

/** Shown instead of an unknown amount. */
const NO_AMOUNT = '–';

/** The customer's credit and discounts, between the sections of the wallet's page. */
export function WalletScreen() {
  const dispatch = useAppDispatch();
  const goHome = useGoToMain();
  const openRewards = useRewardsNavigation();
  const sections = useContentfulDynamicPageByCode('wallet');
  // The first section goes to the top, the second below the summary and the rest to the end. With
  // four sections, two are left for the end. While there are none, all of these are empty.
  const [opening, second, ...closing] = sections ?? [];
  // False once the content is no longer awaited, so a section that doesn't exist leaves no gap.
  const bannerRoom = useIsContentAwaited('wallet') && <BannerRoom />;
  const hasSubscription = useHasActiveSubscription();
  const top = sections || hasSubscription ? (opening ?? bannerRoom) : <PageStandIn />;
  // Needed to ask for the coupon again. Without it, a press on the retry button does nothing.
  const userId = useAppSelector((state) => state.userReducer.user?.id);
  const deliveryDate = useSelectedDeliveryDate();
  const status = useAppSelector(selectDiscountsStatus);
  const boxes = useAppSelector(selectPromoBoxDiscounts);
  const sheet = useRef<DiscountInfoHandle>(null);

  const { currentCoupon, currentOrdersWithCoupons } = useOrdersWithCouponDetails(deliveryDate);
  // A skipped week has the discount of the next box too.
  const nextWeek = currentOrdersWithCoupons.find(({ coupon }) => coupon);
  // For the summary, which tells of the next discounted box, whatever week is selected. With 30%
  // on that box and 20% on the selected week, the summary says 30% and the sheet 20%.
  const nextDiscount = formatCouponValue(nextWeek?.coupon);
  // The number of used discounts is also the index of the next one: with 1 used, the entry at 1 is
  // the second box. Once all are used, that index is past the end, but the card's title then has
  // no amount.
  const amount = nextDiscount ?? formatCouponValue(boxes.discounts[boxes.lastUsedCoupon]) ?? '';
  // The sheet tells of the selected week. That may be after the end of the discount.
  const discountedDate = currentCoupon ? deliveryDate : (nextWeek?.delivery_date ?? deliveryDate);
  // Chosen in the same order as the date above, so that the value, cap and date in the sheet
  // belong to the same week.
  const discount = currentCoupon ?? nextWeek?.coupon;
  // A customer without a coupon counts as well, with 0 of 0 used, and is invited to earn credits.
  // The status has to be known, because the numbers say nothing before that.
  const isAllClaimed = status === 'known' && boxes.lastUsedCoupon === boxes.discounts.length;

  return (
    <>
      <SecondaryPage title={translate('walletScreen.title')} testID="wallet-screen" hasTabs>
        {/* As wide as the page, and directly below the header. */}
        {!!top && <View style={tailwind('-mt-2')}>{top}</View>}
        {hasSubscription && (
          <>
            <WalletSummary
              isDiscountAwaited={status === 'loading'}
              activeDiscount={isAllClaimed ? undefined : (nextDiscount ?? NO_AMOUNT)}
              onEarnCredits={() => openRewards('UnifiedReferral')}
              onShop={() => goHome()}
            />
            {second ?? bannerRoom}
            {status === 'loading' && (
              <View style={tailwind('mt-6')}>
                <BoxSkeleton />
              </View>
            )}
            {status === 'failed' && (
              <Card>
                <LoadFailure
                  title={translate('walletScreen.discounts.failure')}
                  onRetry={() => userId && dispatch(fetchCouponId(userId))}
                />
              </Card>
            )}
            {status === 'known' && boxes.discounts.length > 0 && (
              <WalletDiscounts
                {...boxes}
                amount={amount}
                onShowDetails={() => sheet.current?.present()}
              />
            )}
          </>
        )}
        {/* Wait until the card above is final, because it would move them. */}
        {!(hasSubscription && status === 'loading') && closing}
      </SecondaryPage>
      <DiscountInfo
        ref={sheet}
        deliveryDate={discountedDate}
        couponValue={formatCouponValue(discount) ?? amount}
        couponCap={getCapText(discount)}
      />
    </>
  );
}
