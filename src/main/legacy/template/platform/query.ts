/** Writes fields as a URL's query. Missing values are empty. */
export function query(fields: Readonly<Record<string, string | number | undefined>>): string {
  const pairs = Object.entries(fields).map(([name, value]) => `${name}=${encodeURIComponent(value ?? '')}`);
  return `?${pairs.join('&')}`;
}
