/*
 * Shows one product to rate and turns each press or typed comment into a complete new `Choice` for
 * the parent. It holds no choice itself: stars, pills and reasons are drawn from the `choice` that
 * comes back as a prop. The first stars create that choice, and the rest of the form depends on
 * it.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { DishPicture } from '@/components/products/picture/DishPicture';
import { prefixDomain } from '@/services/images';
import type { ProductToRate } from '@/state/rating/types';
import { withReasonToggled, withStars, type Choice } from './choices';
import { CommentField } from './CommentField';
import { ReasonPill } from './ReasonPill';
import { Stars } from './Stars';

interface Props {
  product: ProductToRate;
  /**
   * Undefined until the product has stars.
   */
  choice?: Choice;
  onChange: (choice: Choice) => void;
}

/** One product with its stars. Reasons and a comment are offered once it has some. */
export function ProductBlock({ product, choice, onChange }: Props) {
  const { name, subtitle, image, reasons } = product;
  // The first image counts; a product may have none, and then there is no path to prefix.
  const picture = prefixDomain(image?.[0]?.path);
  // Both ends of a range count: a reason for 1 to 3 stars is offered at 3 but not at 4. Without a
  // choice the filter lets nothing through.
  const offered = (reasons ?? []).filter(
    ({ minimumRating, maximumRating }) =>
      choice && minimumRating <= choice.rating && choice.rating <= maximumRating,
  );
  // The comment field hangs on the choice and not on its number of stars, so a change of stars
  // leaves it open with its text.
  return (
    <View style={tailwind('gap-2 pt-4 pb-3 border-b border-separator')}>
      <View style={tailwind('flex-row items-center gap-3')}>
        <DishPicture
          address={picture}
          classes="w-20 h-20 rounded-md overflow-hidden"
          signSize={24}
        />
        <View style={tailwind('flex-1')}>
          <TitleText text={name} numberOfLines={5} classes="text-md" />
          {!!subtitle && <BaseText text={subtitle} numberOfLines={5} classes="text-grey-dark" />}
        </View>
      </View>
      <Stars
        name={name}
        rating={choice?.rating}
        onRate={(rating) => onChange(withStars(choice, rating))}
      />
      {choice && offered.length > 0 && (
        <View style={tailwind('flex-row flex-wrap justify-center gap-2')}>
          {offered.map(({ id, reason }) => (
            <ReasonPill
              key={id}
              text={reason}
              isChosen={choice.reasons.includes(id)}
              onToggle={() => onChange(withReasonToggled(choice, id))}
            />
          ))}
        </View>
      )}
      {choice && <CommentField onChange={(comment) => onChange({ ...choice, comment })} />}
    </View>
  );
}
