export type BuiltIn = 'integer' | 'boolean' | 'string';

export interface Field {
  name: string;
  tag: number;
  type: BuiltIn | StructType;
  isList?: boolean;
  /** For a list that encodes a map: the element field that holds the key. */
  key?: string;
  /** The elements are pairs of "key" and "value". */
  isMap?: boolean;
}

export interface StructType {
  name: string;
  /** Sorted by ascending tag. */
  fields: Field[];
}

/** A request and its response, or a push. */
export interface Protocol {
  name: string;
  tag: number;
  request?: StructType;
  response?: StructType;
}

/** The struct types and protocols for one direction of the socket connection. */
export class Schema {
  private readonly byName: ReadonlyMap<string, Protocol>;
  private readonly byTag: ReadonlyMap<number, Protocol>;

  constructor(
    readonly types: readonly StructType[],
    readonly protocols: readonly Protocol[],
  ) {
    this.byName = new Map(protocols.map((protocol) => [protocol.name, protocol]));
    this.byTag = new Map(protocols.map((protocol) => [protocol.tag, protocol]));
  }

  protocol(nameOrTag: string | number): Protocol {
    const found = typeof nameOrTag === 'string' ? this.byName.get(nameOrTag) : this.byTag.get(nameOrTag);
    if (!found) throw new Error(`The schema has no protocol "${nameOrTag}"`);
    return found;
  }
}
