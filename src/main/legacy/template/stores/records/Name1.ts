/** The older template's first names, which stay empty. */
export class Name1 {
  readonly first_name_table: readonly string[] = [];
}

export const name1 = new Name1();
