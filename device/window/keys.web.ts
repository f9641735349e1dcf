function hold(event: KeyboardEvent) {
  if (event.key !== 'Enter' && event.key !== ' ') return;
  event.preventDefault();
  event.stopPropagation();
}

export function holdKeys(): () => void {
  // A listener of its own, for several shields may be up, and each goes by itself.
  const listener = { handleEvent: hold };
  window.addEventListener('keydown', listener, true);
  return () => window.removeEventListener('keydown', listener, true);
}
