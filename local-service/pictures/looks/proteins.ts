/*
 * Maps the slugs of proteins to how each is plated, combining a vessel with layers of pieces from
 * the kitchen. The keys have to match the slugs of the products exactly.
 */
import { heap, middle, row } from '../kitchen/layers.ts';
import type { Looks } from '../kitchen/look.ts';
import {
  chickenBreast,
  cod,
  mince,
  paleMince,
  paneer,
  porkMedallion,
  salmon,
  shrimp,
  steakSlice,
} from '../kitchen/mains.ts';
import { cherryTomato, cucumber, lettuce } from '../kitchen/vegetables.ts';
import { darkPlate, plate } from '../kitchen/vessels.ts';

/**
 * Later layers lie on top, so the lettuce has to come before the cucumber and tomatoes. Ground
 * chicken and ground turkey share one heap and differ in the plate; the pale cod stands out better
 * on the dark one.
 */
export const proteins: Looks = {
  'chicken-breast': [plate, row(chickenBreast, 2, [-10, -62], [10, 66], -10, 1.35)],
  'ground-chicken': [plate, heap(paleMince, 110, middle(140), { scale: 1.3 })],
  'ground-turkey': [darkPlate, heap(paleMince, 110, middle(140), { scale: 1.3 })],
  'beef-steak': [plate, row(steakSlice, 7, [-130, -10], [130, 14], 10, 1.6)],
  'ground-beef': [plate, heap(mince, 110, middle(140), { scale: 1.3 })],
  'pork-tenderloin': [plate, row(porkMedallion, 4, [-112, -14], [112, 16], 0, 1.6)],
  salmon: [plate, row(salmon, 2, [-10, -62], [10, 62], -10, 1.35)],
  cod: [darkPlate, row(cod, 2, [-10, -62], [10, 62], -10, 1.35)],
  shrimp: [plate, heap(shrimp, 7, middle(128), { scale: 1.6 })],
  tofu: [plate, heap(paneer, 11, middle(126), { scale: 1.5 })],
  vegetarian: [
    plate,
    heap(lettuce, 13, middle(130)),
    heap(cucumber, 6, middle(130), { scale: 1.2 }),
    heap(cherryTomato, 7, middle(130), { scale: 1.2 }),
  ],
};
