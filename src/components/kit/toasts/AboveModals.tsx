/** Where the last thing drawn lies on top, nothing has to be lifted. */
export { Fragment as AboveModals } from 'react';
