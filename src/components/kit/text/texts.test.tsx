/*
 * Renders the kit's text components and checks what reaches the native text: line limits, the zoom
 * cap, and the order in which styles win. It also covers `tWithComponent`, both inside a rendered
 * sentence and by its bare pieces.
 */
import { render, screen, userEvent } from '@testing-library/react-native';

import { BaseText } from './BaseText';
import { LinkText } from './LinkText';
import { TitleText } from './TitleText';
import { tWithComponent } from './tWithComponent';

test('texts grow with the phone up to the cap and cut what is too long', async () => {
  await render(
    <>
      <BaseText text="body" />
      <BaseText text="all of it" numberOfLines={0} />
      <TitleText text="title" />
    </>,
  );
  expect(screen.getByText('body').props).toMatchObject({
    numberOfLines: 9,
    maxFontSizeMultiplier: 1.2,
  });
  // 0 has to arrive as `undefined`; a title has 0 by default.
  expect(screen.getByText('all of it').props.numberOfLines).toBeUndefined();
  expect(screen.getByText('title').props.numberOfLines).toBeUndefined();
});

test('a caller’s classes replace the defaults, and its styles both', async () => {
  await render(
    <>
      <TitleText text="classes" classes="text-white text-xl" />
      <TitleText
        text="styles"
        classes="text-white"
        styles={{ color: 'red', fontFamily: 'Other' }}
      />
    </>,
  );
  // The face stays because no class here names a weight; only the colour is replaced.
  expect(screen.getByText('classes')).toHaveStyle({ color: '#FFFFFF', fontFamily: 'Poppins-Bold' });
  expect(screen.getByText('styles')).toHaveStyle({ color: 'red', fontFamily: 'Other' });
});

test('a link stands inside its sentence and can be pressed', async () => {
  const onPress = jest.fn();
  await render(
    <BaseText
      text={tWithComponent('Expires in {0} days. {1}.', [
        <TitleText key="days" text={12} />,
        <LinkText key="link" text="Update now" onPress={onPress} />,
      ])}
    />,
  );
  // Texts nested in a text are matched as one string, so this also proves the order of the pieces.
  expect(screen.getByText('Expires in 12 days. Update now.')).toBeOnTheScreen();
  await userEvent.press(screen.getByRole('link', { name: 'Update now' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

// Without a marker the whole text counts as what stands before the component, so the component
// lands at the end and an empty rest follows.
test.each([
  ['{0}', ['', 'A', '']],
  ['no marker', ['no marker', 'A', '']],
  ['before {0} after', ['before ', 'A', ' after']],
])('puts a component into %j', (text, pieces) => {
  expect(tWithComponent(text, ['A'])).toEqual(pieces);
});
