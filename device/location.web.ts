import type { Position } from './location';

/** The browser itself asks whether the page may know. Its time starts when that is settled. */
export const currentPosition = (): Promise<Position> =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve(coords),
      ({ message }) => reject(new Error(message)),
      { timeout: 2000, maximumAge: 2000 },
    );
  });
