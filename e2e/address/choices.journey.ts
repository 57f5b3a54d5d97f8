/*
 * Makes a chain of edits in the address form and checks after each one which fields have changed,
 * and that no other has. The form is first saved with a known unit and city, so that later steps
 * can tell what is on file from what the street search brings. At the end it is saved again, and
 * the profile shows the result.
 */
import assert from 'node:assert/strict';

import { SUBSCRIBER } from '../account/accountTab.ts';
import { changesBy } from '../kit/formValues.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { addressField, choosesStreet } from './form.ts';

const UNIT = 'Unit/suite/apt. (optional)';

journey(
  'a look at another street or building leaves the rest as it was',
  SUBSCRIBER,
  async (tools) => {
    const { page, service, logsIn, press, types, sees } = tools;
    // Returns the step instead of taking it, as the whole table below is built before its first
    // row is run.
    const chooses = (field: string, answer: string) => async () => {
      await press(page.getByTestId(`address-${field}-input`));
      await press(page.getByRole('radio', { name: answer, exact: true }));
    };
    const goesTo = (street: string) => () => choosesStreet(page, street);
    await logsIn();
    await phoneOf(page).opens('EditDelivery');
    // Both matter when the fourth row returns to this street: the unit is 12 again, but the city
    // takes the spelling of the search.
    await types(UNIT, '12');
    await types('City', 'Montreal');
    await press('Save');
    await service.answered('/api/address/*');
    // The form is opened anew only after it has closed, so that it starts from the saved values.
    await addressField(page, 'street').waitFor({ state: 'detached' });
    await phoneOf(page).opens('EditDelivery');
    await addressField(page, 'street').waitFor();

    // Each row starts from the form as the last one left it. Unit 7 outlasts the move from number
    // 9 to 11 in one street, and gives way to 12 on the return. 'House' empties the company, and
    // 'Office' brings it back.
    const presses = [
      [
        goesTo('9 Queen Street West'),
        {
          'Street address': '9 Queen Street West',
          [UNIT]: '',
          City: 'Toronto',
          Province: 'Ontario',
          'Postal code': 'M5V 2A4',
        },
      ],
      [() => types(UNIT, '7'), { [UNIT]: '7' }],
      [goesTo('11 Queen Street West'), { 'Street address': '11 Queen Street West' }],
      [
        goesTo('4200 Rue Saint-Denis'),
        {
          'Street address': '4200 Rue Saint-Denis',
          [UNIT]: '12',
          // "Montreal" is on file, and choosing the street again is no move.
          City: 'Montréal',
          Province: 'Quebec',
          'Postal code': 'H2J 2K8',
        },
      ],
      [chooses('residenceType', 'Office'), { 'Building type': 'Office' }],
      [() => types('Company', 'Acme'), { Company: 'Acme' }],
      [chooses('residenceType', 'House'), { 'Building type': 'House', Company: '' }],
      [chooses('residenceType', 'Office'), { 'Building type': 'Office', Company: 'Acme' }],
      [chooses('province', 'Ontario'), { Province: 'Ontario' }],
      [chooses('province', 'Quebec'), { Province: 'Quebec' }],
      [() => types('First name', 'Camilla'), { 'First name': 'Camilla' }],
    ] as const;
    // Strict equality fails on a change that is not listed as well as on one that is missing.
    for (const [act, changes] of presses) assert.deepEqual(await changesBy(page, act), changes);

    // No card is asked for, and nothing waits.
    await press('Save');
    // The 2 includes the save at the beginning.
    await service.answered('/api/address/*', 2);
    await addressField(page, 'street').waitFor({ state: 'detached' });
    await press('Account');
    await press('Profile');
    await sees(/4200 Rue Saint-Denis, 12\s+Montréal/);
  },
);
