import type { Position } from './location';

/** The user's refusal. After it, screens that only note the position don't ask again. */
let refusal: Error | undefined;

/** The browser itself asks, at the next look for the position, also whoever has said no before. */
export async function mayLocate(): Promise<boolean> {
  refusal = undefined;
  return true;
}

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
