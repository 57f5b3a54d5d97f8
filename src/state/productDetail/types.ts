import type {
  GroupVariant,
  ProductAttribute,
  ProductPriceModel,
  ProductQuantity,
  ProductWeight,
  RecipeStep,
} from '../products/model';

/** The SKU goes into the path, the rest into the query. */
export interface ProductDetailQuery {
  sku: string;
  type?: string;
  postalCode?: string;
  facility?: string;
  deliveryDate?: string;
  plan?: string;
  locale?: string;
  membershipCode?: string;
  province?: string;
}

export type Named = readonly ({ name?: string | null } | null)[];

/** A product of an older week, or one of its variants, as received. */
export interface ProductDetailRecord extends GroupVariant {
  id: number | string;
  /** The second is the one that the cart's lines carry. */
  skus?: readonly { sku?: string }[];
  legacyType?: string;
  /** Added by the slice. */
  displayProductType?: string;
  name: string;
  subtitle?: string;
  description?: string;
  /** Minutes. */
  prepTime?: number;
  steps?: readonly RecipeStep[];
  /** Each picture lists its renditions in a fixed order. */
  images?: readonly { images?: readonly { path?: string }[] }[];
  tags?: readonly string[];
  attributes?: readonly ProductAttribute[];
  price?: Omit<ProductPriceModel, 'msrpDiscountPercentage'> & {
    msrpDiscountPercentage?: number | string;
  };
  quantity?: ProductQuantity;
  weight?: ProductWeight;
  /** The service spells the traces both ways. */
  allergens?: { contains?: Named; mayContains?: Named; mayContain?: Named };
  needs?: Named;
  ingredients?: readonly { id?: number | string; name?: string; size?: string | null }[];
  nutrition?: Readonly<Record<string, number | string | null | undefined>>;
}
