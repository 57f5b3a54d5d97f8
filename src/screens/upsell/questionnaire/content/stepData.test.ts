/*
 * Checks which fields transformStepData returns for the meal-kit steps, using a page whose section
 * holds a selector followed by a text fragment with a link.
 */
import type { SectionContent } from '@/services/content';
import { aPage, aSelector } from '../testing';
import { transformStepData } from './stepData';

const icon = { url: '/menu.svg' };
/**
 * Has to be the second item of the section, because the link and the small print are read from
 * there.
 */
const below: SectionContent = {
  __typename: 'ContentFragment',
  content: {
    json: {
      nodeType: 'document',
      content: [{ nodeType: 'paragraph', content: [{ nodeType: 'text', value: 'Small print' }] }],
    },
    links: { entries: { inline: [{ text: 'See the menu', icon }] } },
  },
};
const link = { linkTitle: 'See the menu', linkIcon: icon };

test.each([
  [1, link],
  [2, {}],
  [4, { ...link, contentFragmentText: 'Small print' }],
  [5, { ...link, contentFragmentText: 'Small print', mostPopularRecipeQuantity: 3 }],
])('step %i takes what it shows from below its answers', (step, fields) => {
  const code = `getting-to-know-you-step-${step}`;
  const page = aPage(code, aSelector('radio', ['a']), below);
  // The quantity 3 is passed for each step, but only step 5 may return it.
  expect(transformStepData(code, page, `${code}-page-section`, 3)).toEqual({
    pageOneData: expect.objectContaining({ title: 'The question' }),
    ...fields,
  });
  // An unknown section code gives the empty result, whatever the step.
  expect(transformStepData(code, page, 'another-section', 3)).toEqual({
    pageOneData: {},
    linkTitle: '',
  });
});
