/*
 * Lists the reasons to subscribe, each as a picture beside a translated line, in the order of the
 * array.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';
import { Meal1Image, Meal2Image, RecycleImage, VegetablesImage } from './pictures';

/**
 * Each key serves twice: as React's key and as the end of a translation key, such as
 * `upsellScreen.footer.title_1`. `as const` keeps the keys as literal types, so the composed key
 * is not just any string.
 */
const REASONS = [
  { key: 'title_1', Picture: VegetablesImage },
  { key: 'title_2', Picture: Meal2Image },
  { key: 'title_3', Picture: Meal1Image },
  { key: 'title_4', Picture: RecycleImage },
] as const;

/** Four reasons to subscribe. */
export const MealsDetailsFooter = ({ classes = '' }: { classes?: string }) => (
  <View style={tailwind(`gap-3 ${classes}`)}>
    {REASONS.map(({ key, Picture }) => (
      <View key={key} style={tailwind('flex-row items-center gap-4')}>
        <Picture size={52} />
        <BaseText text={translate(`upsellScreen.footer.${key}`)} classes="flex-1 text-sm" />
      </View>
    ))}
  </View>
);
