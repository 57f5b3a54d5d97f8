/*
 * Checks which rows of an accordion are open at first and after presses. Each test draws the same
 * three rows under its own settings, presses headings by name, and reads the open rows from the
 * answers on the screen.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';

import { Accordion } from './Accordion';

const QUESTIONS = [
  { question: 'Can I skip?', answer: 'Every week.' },
  { question: 'Can I cancel?', answer: 'At any time.', showNewBadge: true },
  { question: 'Who cooks?', answer: <Text>You do.</Text> },
];
const ANSWERS = ['Every week.', 'At any time.', 'You do.'];

type Settings = Partial<ComponentProps<typeof Accordion>>;

const show = (settings: Settings) =>
  render(
    <Accordion {...settings} data={QUESTIONS} headingKeyName="question" contentKeyName="answer" />,
  );
/**
 * A closed row does not draw its content, so an answer that is found is an open one. The result
 * follows the order of `ANSWERS`, not that of the presses.
 */
const openAnswers = () => ANSWERS.filter((answer) => screen.queryByText(answer));
const press = (name: RegExp) => userEvent.press(screen.getByRole('button', { name }));

// Where one row can be open, the first is, unless an index is given. Where several can, none is;
// `defaultOpen` opens all, but given indices win over it, so [0] opens one row of three.
test.each<[Settings, string[]]>([
  [{}, ['Every week.']],
  [{ defaultOpenIndices: [2] }, ['You do.']],
  [{ allowMultipleOpen: true }, []],
  [{ allowMultipleOpen: true, defaultOpen: true }, ANSWERS],
  [{ allowMultipleOpen: true, defaultOpen: true, defaultOpenIndices: [0] }, ['Every week.']],
])('with %j it starts with what it should', async (settings, answers) => {
  await show(settings);
  expect(openAnswers()).toEqual(answers);
});

test('opening an answer closes the one before, and pressing it again closes it', async () => {
  await show({});
  await press(/cancel/);
  expect(openAnswers()).toEqual(['At any time.']);
  expect(screen.getByRole('button', { name: /cancel/ })).toBeExpanded();
  await press(/cancel/);
  // The last open row can be closed as well; none takes its place.
  expect(openAnswers()).toEqual([]);
});

test('several answers can be open', async () => {
  await show({ allowMultipleOpen: true });
  await press(/cancel/);
  await press(/skip/);
  expect(openAnswers()).toEqual(['Every week.', 'At any time.']);
  // A press beside its controls closes an answer too.
  await userEvent.press(screen.getByText('Every week.'));
  expect(openAnswers()).toEqual(['At any time.']);
});
