/** Nothing is swiped in a browser, and the library of the phones is an eighth of the script. */
export { Fragment as GestureRoot } from 'react';
