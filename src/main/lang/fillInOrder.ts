/** Fills "{name}" placeholders in order, ignoring their names. Names must be letters only. */
export function fillInOrder(text: string, values: readonly unknown[]): string {
  return fill(text, /\{?[A-Za-z]+\}/, values);
}

/** Like `fillInOrder`, but names may contain digits, such as "{val1}". */
export function fillNumberedInOrder(text: string, values: readonly unknown[]): string {
  return fill(text, /\{?[A-Za-z0-9]+\}/, values);
}

/** Each replacement searches from the start of the text. Values are inserted literally. */
function fill(text: string, place: RegExp, values: readonly unknown[]): string {
  return values.reduce<string>((filled, value) => filled.replace(place, () => String(value)), text);
}
