/** Tells screen readers and translators which language the page is in. */
export const nameLanguage = (language: string) => void (document.documentElement.lang = language);
