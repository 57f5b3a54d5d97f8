import translate from '@/i18n';
import { getProductTags, selectProductTagList } from '@/state/cms/productTags';
import { productAttributesToDisplay, type ProductAttribute } from '@/state/products/model';
import { useAppSelector } from '../store';

/** Every tag that the content service knows; none until it has answered. */
export const useContentfulProductTags = () => useAppSelector(selectProductTagList);

/** The tags that a product's words stand for. */
export const useProductTags = (words: readonly string[] | null | undefined) =>
  getProductTags(words, useContentfulProductTags());

/** The texts of the first attributes that are worth showing: "20 mins". */
export const useProductAttributes = (
  attributes: readonly ProductAttribute[] | null | undefined,
  maximum = 2,
): readonly string[] =>
  (attributes ?? [])
    .flatMap(({ code }) => productAttributesToDisplay.filter((shown) => shown === code))
    .slice(0, maximum)
    .map((code) => translate(`productAttributes.${code}`));
