import type { Allergen } from './allergens.ts';
import type { Amounts } from './pantry.ts';
import type { Protein } from './proteins.ts';
import type { Shelf } from './shelves.ts';
import type { Tag } from './tags.ts';
import type { Unit } from './units.ts';
import type { Words } from './words.ts';

export type ProteinOption = Protein & {
  /** In cents, for each serving. The primary protein has none. */
  surcharge: number;
  /** What the meal comes with unless another is chosen. A meatless meal may have none. */
  isPrimary: boolean;
};

export type Step = { title: Words; text: Words };

type Common = {
  /** Its one identifier, in records of every generation. */
  sku: string;
  /** Also the name of its picture. */
  slug: string;
  name: Words;
  subtitle: Words;
  description: Words;
  /** The first is its home. */
  shelves: readonly Shelf[];
  tags: readonly Tag[];
  /** To cook or to heat; 0 for what is eaten as it comes. */
  minutes: number;
  /** The grams in one serving, without a protein that can be chosen. */
  ingredients: Amounts;
  /** Allergens that may come along in traces. */
  traces: readonly Allergen[];
  /** Empty where there is nothing to choose. */
  proteins: readonly ProteinOption[];
  /** The numbers of servings that it comes in; [1] for all but recipes. */
  portions: readonly number[];
  unit: Unit;
  isFrozen: boolean;
  /** Meals and basic groceries are free of sales tax; sweets, snacks and soft drinks are not. */
  isTaxable: boolean;
  /** The most that one box may hold. */
  limit?: number;
  /** Province codes. */
  notSoldIn: readonly string[];
  /** On the menu every week, while the others take turns. */
  isStaple: boolean;
};

export type Recipe = Common & {
  kind: 'recipe';
  /** What a serving costs above the plan's price, in cents. */
  premium: number;
  steps: readonly Step[];
  /** What has to be at home. */
  needs: readonly Words[];
};

/** What is sold in a package at a price of its own. */
type Packed = Common & {
  /** In cents; see `priceOf` for what somebody pays. */
  price: number;
  /** The price before the sale, while there is one. */
  regularPrice?: number;
  /** How many of its unit one purchase brings, and what they weigh together. */
  pack: { count: number; size: number; measure: 'g' | 'ml' };
};

export type ReadyMeal = Packed & { kind: 'ready' };

export type Grocery = Packed & {
  kind: 'grocery';
  /** The codes of the lists of add-ons that suggest it. */
  addOnLists: readonly string[];
};

export type Product = Recipe | ReadyMeal | Grocery;
