/*
 * Shows a product's description under an optional heading, with a limit of 30 lines.
 */
import { View } from 'react-native';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';

export function Description({ text, hasHeading = false }: { text?: string; hasHeading?: boolean }) {
  // An empty text drops the heading and the top margin as well, so neither a lone title nor a gap
  // is left.
  if (!text) return null;
  return (
    <View style={tailwind('mt-4 gap-1')}>
      {hasHeading && (
        <TitleText
          text={translate('productDetail.description')}
          role="heading"
          classes="text-base"
        />
      )}
      <BaseText text={text} classes="text-sm" numberOfLines={30} />
    </View>
  );
}
