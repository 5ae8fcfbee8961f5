/** Ids of battle objects, never the same twice in a run. */
export class UniqueIDGenerator {
  private static next = 1000000;

  static get uniqueId(): number {
    return UniqueIDGenerator.next++;
  }
}
