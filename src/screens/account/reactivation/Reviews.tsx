/*
 * Shows a title and customer reviews that come from the content service. The entries are turned
 * into rendered blocks, one white card for each review.
 */
import { View } from 'react-native';

import { useContentfulRichText } from '@/components/content/richText';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { itemsOf } from '@/services/content';
import { useTrustPilotReviews } from './useTrustPilotReviews';

/** Reviews by other customers. */
export function Reviews() {
  const title = useTrustPilotReviews('title');
  const items = itemsOf(useTrustPilotReviews('contentCollection'));
  // Keeps only the entries of type ContentFragment. Returning an array of one or none filters and
  // also narrows the type, which a plain filter might not do.
  const reviews = useContentfulRichText(
    items.flatMap((item) => (item.__typename === 'ContentFragment' ? [item] : [])),
  );
  return (
    <View style={tailwind('gap-3 mt-8 px-4')}>
      {!!title && <TitleText role="heading" text={title} classes="text-xl text-center" />}
      {reviews.map((blocks, place) => (
        <View key={place} style={tailwind('items-center p-4 bg-white rounded-md shadow-sm')}>
          {blocks}
        </View>
      ))}
    </View>
  );
}
