/*
 * Draws a counter and a news text together, and checks that a change of both reaches a screen
 * reader by one way each: the counter in words, the news by `aria-live`.
 */
import { render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { Counter } from '@/components/cart/Counter';

import { NewsText } from './notices/News';

test('TalkBack hears each text once: by its mark, or where that would be read on scrolling, in words', async () => {
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  const Page = ({ quantity }: { quantity: number }) => (
    <>
      <Counter itemName="Tacos" itemQuantity={quantity} />
      {quantity === 2 && <NewsText text="Your box is full" />}
    </>
  );
  await render(<Page quantity={1} />);
  await screen.rerender(<Page quantity={2} />);
  // A second entry would mean that the marked news is spoken as well.
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['2']);
  const marked = screen.container.queryAll(({ props }) => 'aria-live' in props);
  expect(marked.map(({ props }) => props.role)).toEqual(['alert']);
});
