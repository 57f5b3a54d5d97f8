/*
 * Puts a product's short facts and its tags on one row, in two layouts. Both take their text from
 * `contentOf`, which decides whether there is anything to show and joins the facts, and both draw
 * nothing when it reports the row empty. The card layout keeps everything on one line and lays a
 * white fade over its end; the page layout wraps and gives each tag an element of its own.
 * Highlighted tags become coloured pills in either, while regular tags are plain grey text.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';

import { styleOf, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import type { ProductTag } from '@/services/content';
import type { ProductTagSplit } from '@/state/cms/productTags';

interface FormProps {
  /** Short facts: "20 mins". */
  attributes?: readonly string[];
  productTags?: Partial<ProductTagSplit>;
  classes?: string;
}

interface Props extends FormProps {
  /** On the product's own page the row wraps; on a card it is one line that fades out. */
  isPDP?: boolean;
}

/** A few facts of a product, then its tags. */
export const ProductAttributesDetailRow = ({ isPDP = false, ...row }: Props) =>
  isPDP ? <ProductAttributeDetailsPDP {...row} /> : <ProductAttributeDetailsProductCard {...row} />;

const GREY = 'text-xs text-grey-dark';
const BAR = ' | ';
const FADE = ['rgba(255, 255, 255, 0)', '#FFFFFF'] as const;
/**
 * Clear over the first 60% of the width, then turning to solid white at the right edge. The equal
 * `y` values below keep the fade horizontal.
 */
const FADE_STOPS = [0.6, 1] as const;
const FADE_START = { x: 0, y: 0 };
const FADE_END = { x: 1, y: 0 };

/**
 * Missing lists count as empty. The facts ["20 mins", "500 kcal"] give the lead "20 mins  |  500
 * kcal", and a closing bar is added only if tags follow. With tags alone the lead is '', which the
 * layouts test for so as not to draw an empty text.
 */
function contentOf({ attributes = [], productTags = {} }: FormProps) {
  const { highlightedTags = [], regularTags = [] } = productTags;
  const hasTags = highlightedTags.length + regularTags.length > 0;
  const facts = attributes.join('  |  ');
  return {
    hasTags,
    isEmpty: !facts && !hasTags,
    lead: facts && hasTags ? facts + BAR : facts,
    highlightedTags,
    titles: regularTags.map(({ title }) => title ?? ''),
  };
}

function ProductAttributeDetailsProductCard({ classes = '', ...row }: FormProps) {
  const { isEmpty, hasTags, lead, highlightedTags, titles } = contentOf(row);
  if (isEmpty) return null;
  // Without tags the line is short, and has no end to fade.
  if (!hasTags) return <BaseText text={lead} classes={`${GREY} ${classes}`} numberOfLines={1} />;
  // The gradient must stay the last child, as later siblings are painted over earlier ones. It is
  // positioned absolutely, so it takes no room in the row, and `overflow-hidden` cuts off what
  // runs past the edge.
  return (
    <View style={tailwind(`flex-row items-center overflow-hidden ${classes}`)}>
      {lead !== '' && <BaseText text={lead} classes={`${GREY} flex-shrink-0`} numberOfLines={1} />}
      {highlightedTags.map((tag, index) => (
        <TagPill key={index} tag={tag} classes={tag.theme?.backgroundColor ? 'px-2' : ''} />
      ))}
      {titles.length > 0 && (
        <BaseText
          text={titles.join(BAR)}
          classes={`${GREY} flex-1`}
          numberOfLines={1}
          ellipsizeMode="clip"
        />
      )}
      <LinearGradient
        colors={FADE}
        locations={FADE_STOPS}
        start={FADE_START}
        end={FADE_END}
        style={[tailwind('absolute top-0 bottom-0 -left-0.5 -right-0.5'), UNTOUCHABLE]}
      />
    </View>
  );
}

/**
 * Lets a press go through the gradient to what lies beneath. Being declared after the component
 * that uses it does no harm, since it is read only on rendering, when the module has already run.
 */
const UNTOUCHABLE = { pointerEvents: 'none' } as const;

function ProductAttributeDetailsPDP({ classes = '', ...row }: FormProps) {
  const { isEmpty, lead, highlightedTags, titles } = contentOf(row);
  if (isEmpty) return null;
  // A tag whose theme is missing, null or {} gets no pill here, whereas the card draws each
  // highlighted tag and merely drops the side padding if there is no background colour.
  const themed = highlightedTags.filter(({ theme }) => Object.keys(theme ?? {}).length > 0);
  return (
    <View style={tailwind(`flex-row flex-wrap items-center mt-2 ${classes}`)}>
      {lead !== '' && <BaseText text={lead} classes={`${GREY} text-sm`} />}
      {themed.map((tag, index) => (
        <TagPill key={index} tag={tag} classes="px-2.5 my-0.5" textClasses="text-sm" />
      ))}
      {titles.map((title, index) => (
        <BaseText
          key={index}
          text={index < titles.length - 1 ? title + BAR : title}
          classes={`${GREY} text-sm`}
        />
      ))}
    </View>
  );
}

interface PillProps {
  tag: ProductTag;
  classes: string;
  textClasses?: string;
}

/**
 * Either colour may be missing: a null background becomes undefined, and without a text colour no
 * style is passed, so the text keeps the colour it has by default.
 */
const TagPill = ({ tag: { title, theme }, classes, textClasses = '' }: PillProps) => (
  <View
    style={styleOf(`mr-1.5 py-px rounded-full ${classes}`, {
      backgroundColor: theme?.backgroundColor ?? undefined,
    })}
  >
    <BaseText
      text={title}
      classes={`text-center ${textClasses}`}
      styles={theme?.textColor ? { color: theme.textColor } : undefined}
      numberOfLines={1}
    />
  </View>
);
