import type { Position } from './location';

/** The user's refusal, after which the page does not ask again until it is loaded anew. */
let refusal: Error | undefined;

/** Where the phone is. The browser itself asks whether the page may know, and its time starts after that. */
export const currentPosition = (): Promise<Position> =>
  new Promise((resolve, reject) => {
    if (refusal) return reject(refusal);
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve(coords),
      ({ code, message, PERMISSION_DENIED }) => {
        const error = new Error(message);
        if (code === PERMISSION_DENIED) refusal = error;
        reject(error);
      },
      { timeout: 2000, maximumAge: 2000 },
    );
  });
