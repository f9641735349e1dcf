import { loadKeys } from '../sandbox/keys';

export default function setup() {
  // West of Greenwich and with clocks that change, where careless work with dates shows.
  process.env.TZ = 'America/New_York';
  // Tests that run side by side would each make keys of their own.
  loadKeys('.local');
}
