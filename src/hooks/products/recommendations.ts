import type { ProductModel } from '@/state/products/model';
import { selectRecommendations, type RecommendationKind } from '@/state/recommendations/reducer';
import { useAppSelector } from '../store';

const NONE: readonly ProductModel[] = [];

/** The add-ons suggested for a date; none until the service has answered. */
export const useRecommendedProducts = (kind: RecommendationKind, deliveryDate: string) =>
  useAppSelector((state) => selectRecommendations(state, kind, deliveryDate)?.products ?? NONE);
