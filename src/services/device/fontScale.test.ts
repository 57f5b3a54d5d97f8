/*
 * Follows one subscription from the assumed text size through changes of the played phone until it
 * stops.
 */
import { vessimoPhone } from './browserPhone';
import { fontScale } from './fontScale';

const answer = () => new Promise(process.nextTick);

test('follows the text size of the device each time the person comes back', async () => {
  expect(fontScale.get()).toBe(1.2);

  const redraw = jest.fn();
  const stop = fontScale.subscribe(redraw);
  await answer();
  expect(fontScale.get()).toBe(1);

  vessimoPhone.leave();
  vessimoPhone.change({ fontScale: 1.5 });
  await answer();
  expect(fontScale.get()).toBe(1);
  vessimoPhone.comeBack();
  await answer();
  expect(fontScale.get()).toBe(1.5);

  vessimoPhone.comeBack();
  await answer();
  // Once for 1.2 to 1 and once for 1 to 1.5; the last return found 1.5 again and told nobody.
  expect(redraw).toHaveBeenCalledTimes(2);

  stop();
  vessimoPhone.change({ fontScale: 1 });
  vessimoPhone.comeBack();
  await answer();
  expect(fontScale.get()).toBe(1.5);
});
