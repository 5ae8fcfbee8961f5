/** Generates ids for battle objects, unique within a session. */
export class UniqueIDGenerator {
  private static next = 1000000;

  static get uniqueId(): number {
    return UniqueIDGenerator.next++;
  }
}
