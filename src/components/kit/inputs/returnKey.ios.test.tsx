/*
 * Checks the submit key of an iOS phone-pad field. With a line below it, `useReturnKey` returns no
 * handler, so nothing is focused; alone in the form, it sends.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { Fieldset } from './Fieldset';
import { Input, type TextField } from './Input';

test('"Done" above an iPhone’s number pad opens no other keyboard, and sends the form from its last line', async () => {
  const submit = jest.fn();
  const focus = jest.fn();
  const watch = (field: TextField | null) => void (field && Object.assign(field, { focus }));
  // The key changes with `below`, so the rerender mounts a new form: a field looks for a following
  // line only once, when mounted.
  const inForm = (below?: boolean) => (
    <Fieldset key={String(below)} fields={new Set()} onSubmit={submit}>
      <Input accessibilityLabel="Phone" keyboardType="phone-pad" />
      {below && <Input accessibilityLabel="Street address" ref={watch} />}
    </Fieldset>
  );
  const pressDone = () => fireEvent(screen.getByLabelText('Phone'), 'submitEditing');

  await render(inForm(true));
  await pressDone();
  expect(focus).not.toHaveBeenCalled();

  await screen.rerender(inForm());
  await pressDone();
  expect(submit).toHaveBeenCalledTimes(1);
});
