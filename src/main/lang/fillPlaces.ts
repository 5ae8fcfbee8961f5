/**
 * Fills the placeholders of a text: "{days}" with the value, and "{days|once|# times}" with the words that fit
 * it. `percent` multiplies each value by 100.
 */
export function fillPlaces(text: string, values: object, percent = false): string {
  const named = values as Readonly<Record<string, unknown>>;
  return text.replace(
    /\{([^}|]*)(?:\|([^}|]*)\|([^}|]*))?\}/g,
    (place, name: string, one?: string, many = '') => {
      const value = named[name] ?? place;
      if (one !== undefined) return (Number(value) === 1 ? one : many).replace('#', String(value));
      return String(percent ? Number(value) * 100 : value);
    },
  );
}
