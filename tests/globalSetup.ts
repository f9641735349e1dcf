import { loadKeys } from '../sandbox/keys';

/** Makes the keys of this checkout, before tests that run side by side would each make their own. */
export default function setup() {
  loadKeys('.local');
}
