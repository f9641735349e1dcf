/** Nobody asks an app on a phone for its language. */
export const nameLanguage = (_language: string) => {};
