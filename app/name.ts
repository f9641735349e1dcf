/** The name under which the phone's native part looks for the app. */
export const name = 'Kovalta420';
export const displayName = name;
