import { render, screen } from '@testing-library/react-native';

import type { RichText, RichTextNode } from '@/services/content';
import { useContentfulRichText } from '.';

const run = (value: string, ...marks: string[]): RichTextNode => ({
  nodeType: 'text',
  value,
  marks: marks.map((type) => ({ type })),
});
const block = (nodeType: string, ...content: RichTextNode[]): RichTextNode => ({
  nodeType,
  content,
});

const show = async (blocks: RichTextNode[], alignment?: string) => {
  const content: RichText = { json: block('document', ...blocks) };
  const Sample = () => useContentfulRichText(content, 'UPSELL_CONTENT', alignment);
  await render(<Sample />);
};

test.each<[string | undefined, 'left' | 'right' | 'center']>([
  ['left', 'left'],
  ['right', 'right'],
  ['center', 'center'],
  ['justified', 'center'],
  [undefined, 'center'],
])('a text aligned "%s" stands %s', async (alignment, textAlign) => {
  await show([block('paragraph', run('Dinner')), block('heading-1', run('Tonight'))], alignment);
  expect(screen.getByText('Dinner')).toHaveStyle({ textAlign });
  expect(screen.getByText('Tonight')).toHaveStyle({ textAlign });
});

test('the marks of the first words hold for the whole block', async () => {
  await show([
    block('paragraph', run('Fresh', 'bold', 'underline'), run(' every week')),
    block('paragraph', run('Skip '), run('any time', 'bold')),
  ]);
  expect(screen.getByText('Fresh every week')).toHaveStyle({
    fontFamily: 'Poppins-Bold',
    textDecorationLine: 'underline',
  });
  expect(screen.getByText('Skip any time')).toHaveStyle({ fontFamily: 'Poppins-Regular' });
});

test('lists have bullets, unknown kinds of text are drawn plainly, quotes are left out', async () => {
  await show([
    block('ordered-list', block('list-item', block('paragraph', run('Choose')))),
    block('blockquote', block('paragraph', run('Delicious!'))),
    block('heading-6', run('See '), block('hyperlink', run('the menu'))),
  ]);
  expect(screen.getByText('•')).toBeOnTheScreen();
  expect(screen.getByText('Choose')).toBeOnTheScreen();
  expect(screen.getByText('See the menu')).toBeOnTheScreen();
  expect(screen.queryByText('Delicious!')).toBeNull();
});

test('without a text there is nothing', () => {
  expect(useContentfulRichText(null, 'UPSELL_CONTENT')).toBeFalsy();
});
