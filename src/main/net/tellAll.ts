/** Calls each callback with the same arguments. One that throws doesn't stop the others. */
export function tellAll<News extends unknown[]>(
  callers: Iterable<((...news: News) => void) | null | undefined>,
  ...news: News
): void {
  for (const caller of callers) {
    try {
      caller?.(...news);
    } catch (error) {
      console.error(error);
    }
  }
}
