/*
 * Fills the cart's place with one low and two tall blocks, spread over the height, until there is
 * something to show.
 */
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { tailwind } from '@/components/kit/style';

export const CartScreenSkeleton = () => (
  <Busy testID="cart-screen-skeleton" style={tailwind('flex-1 justify-evenly gap-3')}>
    <BoxSkeleton classes="mt-3" />
    <BoxSkeleton height={300} />
    <BoxSkeleton height={300} />
  </Busy>
);
