/** Tells several callers the same news. One that fails keeps it from nobody else. */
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
