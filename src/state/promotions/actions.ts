import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../contract';
import type { UserPromotionsModel } from './reducer';

declare module '../contract' {
  interface Actions {
    'promotions/FETCHING': Fetching;
    'promotions/SET': { promotions: UserPromotionsModel };
    'promotions/ERROR': { error: Failure };
  }
}

export const fetchPromotions = (userId: number): ActionOf<'promotions/FETCHING'> => ({
  type: 'promotions/FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/user/${userId}/promotion`,
    expects: shape.record(),
    nextAction: setPromotions,
    errorAction: setPromotionError,
  },
});

export const setPromotions = (promotions: UserPromotionsModel): ActionOf<'promotions/SET'> => ({
  type: 'promotions/SET',
  promotions,
});

export const setPromotionError = (error: Failure): ActionOf<'promotions/ERROR'> => ({
  type: 'promotions/ERROR',
  error,
});
