/*
 * Renders small hand-built documents through useContentfulRichText and checks what a reader gets:
 * words, styles, links and pictures. The helpers run, block and picture build nodes, and show
 * wraps blocks in a document with the look of prompts. Some tests call the function outside a
 * component, which works because it calls no React hook itself.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { View } from 'react-native';

import { device } from '@/services/device';
import type { RichText, RichTextNode } from '@/services/content';
import { RichTextTypes, useContentfulRichText } from '.';

const run = (value: string, ...marks: string[]): RichTextNode => ({
  nodeType: 'text',
  value,
  marks: marks.map((type) => ({ type })),
});
const block = (nodeType: string, ...content: RichTextNode[]): RichTextNode => ({
  nodeType,
  content,
});

/**
 * The document carries no links, so createOptions falls back to an empty list of pictures.
 */
const show = async (blocks: RichTextNode[], alignment?: string) => {
  const content: RichText = { json: block('document', ...blocks) };
  const Sample = () => useContentfulRichText(content, 'UPSELL_CONTENT', alignment);
  await render(<Sample />);
};

// Only left and right are kept; an unknown word such as "justified" and a missing value both end
// up centred.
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
  // getMarkedClasses reads the first run alone: the underline of "Fresh" spreads to " every week",
  // while the bold of "any time" is lost because "Skip " has no marks.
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
  // The format of prompts has no entry for heading-6, so drawPlainly handles it; blockquote has an
  // entry that returns null.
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

test('a link opens its page or writes its e-mail, and nothing else', async () => {
  const open = jest.spyOn(device, 'openUrl').mockImplementation(() => {});
  const link = (words: string, uri: string) => ({
    ...block('hyperlink', run(words)),
    data: { uri },
  });
  await show([
    block('paragraph', run('Ask '), link('our chefs', 'mailto:chefs@example.com'), run('.')),
    block('paragraph', link('Win a prize', 'javascript:alert(1)')),
  ]);
  await userEvent.press(screen.getByRole('link', { name: 'our chefs' }));
  // Comparing the whole list of calls also proves that one press opens one address.
  expect(open.mock.calls).toEqual([['mailto:chefs@example.com']]);
  expect(screen.getAllByRole('link')).toHaveLength(1);
  expect(screen.getByText('Win a prize')).toBeOnTheScreen();
});

test('without a text there is nothing', () => {
  expect(useContentfulRichText(null, 'UPSELL_CONTENT')).toBeFalsy();
});

const picture = (id: string): RichTextNode => ({
  nodeType: 'embedded-asset-block',
  data: { target: { sys: { id } } },
});

test('each picture is the one that its block names, and is described in words', async () => {
  // The list holds Soup before Salad and the document asks in the reverse order, so taking the
  // first picture with an address would show Soup twice and fail. Title and id are equal, and so
  // the labels tell which picture was drawn.
  const pictures = ['Soup', 'Salad'].map((id) => ({ sys: { id }, url: `//cdn/${id}`, title: id }));
  const content: RichText = {
    json: block('document', picture('Salad'), picture('Soup')),
    links: { assets: { block: pictures } },
  };
  const Sample = () => useContentfulRichText(content, 'UPSELL_CONTENT');
  await render(<Sample />);
  expect(screen.getAllByRole('img').map(({ props }) => props['aria-label'])).toEqual([
    'Salad',
    'Soup',
  ]);
});

test('of a list of reviews the last one closes it, centred', async () => {
  const reviews = ['Lovely', 'Read them all'].map((words) => ({
    content: { json: block('document', block('paragraph', run(words))) },
  }));
  // No type is given, so the default REVIEW_CONTENT applies. Of two reviews, index 1 equals length
  // - 1 and gets the centred closing look.
  const Sample = () => useContentfulRichText(reviews);
  await render(<Sample />);
  expect(screen.getByText('Lovely')).not.toHaveStyle({ textAlign: 'center' });
  expect(screen.getByText('Read them all')).toHaveStyle({ textAlign: 'center' });
});

test('blocks that show nothing take no place among title and description', () => {
  // Of five nodes two remain: the loose run is inline, the first paragraph is blank, and hr has
  // neither a format nor children. Callers such as useShareWithFriends take title and description
  // by position, so a leftover blank would shift them.
  const json = block(
    'document',
    run('astray'),
    block('paragraph', run('')),
    block('heading-5', run('Title')),
    block('hr'),
    block('paragraph', run('Description')),
  );
  expect(useContentfulRichText({ json }, 'GENERAL_MESSAGE_APP')).toHaveLength(2);
});

// The renderer of the tests refuses words outside a text, as a phone does.
test.each(Object.values(RichTextTypes))(
  '%s bears every kind of node at every depth',
  async (type) => {
    // Words stand directly in a table cell and in a list here, where drawNode must wrap them in a
    // text of their own. The last picture names an id that no list holds.
    const json = block(
      'document',
      block('table', block('table-row', block('table-cell', run('In a cell')))),
      block(
        'unordered-list',
        block('hyperlink', run('In a list')),
        block(
          'list-item',
          block('paragraph', run('Outer')),
          block('ordered-list', block('list-item', block('paragraph', run('Inner')))),
        ),
      ),
      block('paragraph', run('<b>Markup</b>'), block('embedded-entry-inline')),
      picture('gone'),
    );
    const Sample = () => <View>{useContentfulRichText({ json }, type)}</View>;
    await render(<Sample />);
    for (const words of ['In a cell', 'In a list', 'Outer', 'Inner', '<b>Markup</b>']) {
      expect(screen.getAllByText(words)).not.toHaveLength(0);
    }
  },
);
