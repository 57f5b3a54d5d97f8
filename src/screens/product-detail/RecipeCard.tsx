/*
 * Draws one step of a recipe as a card, with its pictures on top and a padded block of title and
 * description below. Both texts are first brought to plain strings with their HTML entities
 * replaced, and the checks against an empty string then decide which of them appears, and whether
 * the padded block is drawn.
 */
import { View } from 'react-native';
import { Card } from '@/components/kit/layout/Card';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { DishPicture } from '@/components/products/picture/DishPicture';
import { genV3ImageSrc, IMAGE_BASE_URL } from '@/services/images';
import type { RecipeStep, StepPicture } from '@/state/products/model';
import { replaceTextHTMLEntities } from '@/utilities/html';

interface Props {
  step: RecipeStep;
  /** The generations tell the address of a picture differently. */
  isAlgoliaV3: boolean;
}

export function RecipeCard({ step, isAlgoliaV3 }: Props) {
  // A title comes either as a bare string or as an object that holds the string under the same
  // key. Both shapes are unwrapped here, and a missing one goes through plain like an empty text.
  const title = plain(typeof step.title === 'string' ? step.title : step.title?.title);
  const description = plain(
    typeof step.description === 'string' ? step.description : step.description?.description,
  );
  // The images of the list come first and the single image last. Missing entries are dropped, so a
  // step without pictures starts with its text.
  const pictures = [...(step.images ?? []), step.image].filter((picture) => !!picture);
  return (
    <Card classes="px-0 rounded-md overflow-hidden">
      {pictures.map((picture, index) => (
        <View key={index} style={PICTURE}>
          <DishPicture
            testID="recipe-screen__picture"
            address={isAlgoliaV3 ? genV3ImageSrc(picture) : olderAddressOf(picture)}
            classes="w-full h-full"
          />
        </View>
      ))}
      {(title !== '' || description !== '') && (
        <View style={tailwind('p-4 gap-2')}>
          {title !== '' && (
            <TitleText
              text={title}
              role="heading"
              classes="text-lg text-center"
              numberOfLines={3}
            />
          )}
          {description !== '' && (
            <BaseText text={description} classes="text-md" numberOfLines={0} />
          )}
        </View>
      )}
    </Card>
  );
}

/** As on a phone: a wider strip would cut through what it shows. */
const PICTURE = { aspectRatio: 1.72 };

const plain = (text: string | null | undefined): string => replaceTextHTMLEntities(text ?? '');

/**
 * Path 'a/' and filename 'b' give IMAGE_BASE_URL followed by 'a/b.jpg'. If either is missing, the
 * picture's own url is used.
 */
const olderAddressOf = ({ path, filename, url }: StepPicture): string =>
  path && filename ? `${IMAGE_BASE_URL}${path}${filename}.jpg` : url || '';
