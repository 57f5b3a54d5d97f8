/*
 * Shows what a product contains and what it may contain as two lines of text in one tinted box. A
 * line whose list is empty is left out.
 */
import { View } from 'react-native';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';

interface Props {
  allergens?: readonly string[];
  mayContains?: readonly string[];
}

export function AllergenTextRow({ allergens, mayContains }: Props) {
  // Without this check two empty lists would still leave a padded, coloured box with nothing in
  // it.
  if (!allergens?.length && !mayContains?.length) return null;
  return (
    <View style={tailwind('mt-3 px-4 py-3 gap-1 rounded-md bg-golden-light')}>
      <Line kind="contains" names={allergens} />
      <Line kind="mayContain" names={mayContains} />
    </View>
  );
}

/**
 * `kind` doubles as the end of the translation key, so a new kind needs a text under
 * `productDetail` as well.
 */
const Line = ({ kind, names }: { kind: 'contains' | 'mayContain'; names?: readonly string[] }) =>
  names?.length ? (
    <TitleText
      text={translate(`productDetail.${kind}`, { allergenText: names.join(', ') })}
      classes="text-xs text-seasoned"
    />
  ) : null;
