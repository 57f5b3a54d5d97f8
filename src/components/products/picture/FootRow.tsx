import { View } from 'react-native';

import { getColor, styleOf, tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import type { ProductTag } from '@/services/content';

interface Props {
  superTag?: ProductTag;
  /** Only where it is not the customer's own. */
  portionSize?: number;
  /** It grows out of the page's grey in place of a card's white. */
  isOnPage: boolean;
}

/** The tab at the foot of a picture: the product's leading tag, and its unusual number of servings. */
export function FootRow({ superTag, portionSize, isOnPage }: Props) {
  if (!superTag?.title && !portionSize) return null;
  const { backgroundColor, textColor } = superTag?.theme ?? {};
  return (
    <View style={tailwind('absolute bottom-0 left-2 right-2 flex-row')}>
      <View
        style={tailwind(
          'flex-shrink flex-row items-center gap-1 px-1 pt-1 rounded-t-md ' +
            (isOnPage ? 'pb-2 bg-grey-light' : 'pb-px bg-white'),
        )}
      >
        {superTag?.title ? (
          <View
            testID="product-card__super-tag"
            style={styleOf(`${CHIP} flex-shrink`, {
              backgroundColor: backgroundColor || getColor('grey'),
            })}
          >
            <TitleText
              text={superTag.title}
              classes="text-xs"
              styles={textColor ? { color: textColor } : undefined}
              numberOfLines={2}
            />
          </View>
        ) : null}
        {portionSize ? (
          <View testID="product-card__portions" style={tailwind(`${CHIP} bg-lychee`)}>
            <TitleText
              text={translate(
                portionSize === 1
                  ? 'productDetail.portionDifferenceOne'
                  : 'productDetail.portionDifferenceOther',
                { portionSize },
              )}
              classes="text-xs text-seasoned"
              numberOfLines={1}
            />
          </View>
        ) : null}
      </View>
    </View>
  );
}

const CHIP = 'px-2 py-0.5 rounded';
