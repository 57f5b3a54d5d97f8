/*
 * Opens the filters screen, holds a handle of the slider and checks that the page stops scrolling
 * until the hold ends. Touches are sent by calling the responder props directly.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { openScreen } from '@/testing/openScreen';
import { FiltersScreen } from '../../FiltersScreen';

jest.mock('algoliasearch/lite', () => jest.requireActual('@/testing/mockSearch'));

const page = () => screen.container.queryAll(({ type }) => type === 'RCTScrollView').at(-1);
/**
 * The role sits on the inner view, while the responder props are on the touch area around it,
 * hence the parent.
 */
const touch = (event: string) =>
  act(async () =>
    screen
      .getByRole('adjustable', { name: 'Prep time, at most' })
      .parent?.props[`onResponder${event}`]({ nativeEvent: { pageX: 0 } }),
  );
const pressHeading = () => fireEvent.press(screen.getByRole('button', { name: 'Prep time' }));

test('the page keeps still while a handle is held, and scrolls again however that ends', async () => {
  await openScreen('Cart', FiltersScreen);
  await pressHeading();
  // The heading comes last, as nothing here presses it again to bring the handle back.
  for (const end of [() => touch('Release'), () => touch('Terminate'), pressHeading]) {
    await touch('Grant');
    expect(page()?.props.scrollEnabled).toBe(false);
    await end();
    expect(page()?.props.scrollEnabled).toBe(true);
  }
});
