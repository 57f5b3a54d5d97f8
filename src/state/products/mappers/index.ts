export { addDisplayProductType, getDisplayProductType } from './legacyRules';
export { mapV1Products, mapV2Products, mapV3Products, type Shopper } from './lists';
export { numbersOfHit } from './numbers';
export { areSteps, isWholeProductHit } from './readable';
export { calculatePortionSize, getImageForV3Product, mapSearchItemToV3Product } from './v3';
