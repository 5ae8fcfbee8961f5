/*
 * Reads schema text in one pass, as a recursive descent over a flat list of words with `next` as
 * the shared cursor. Records and protocols add to `types` and `protocols`, from which parse builds
 * the Schema. Types are listed in the order they are first mentioned, which callers that pick them
 * by position depend on.
 */
import { type BuiltIn, type Field, type Protocol, Schema, type StructType } from '#main/net/sproto/Schema';

const builtIns: ReadonlySet<string> = new Set<BuiltIn>(['integer', 'boolean', 'string']);

/**
 * Parses schema source: ".name { field tag : type }" is a struct, "name tag { request ... response ... }" a
 * protocol. "*" marks a list; a trailing "(id)" makes it a map keyed by that field, and "()" a map of plain
 * values.
 */
export function parseSchema(source: string): Schema {
  return new SchemaParser(source).parse();
}

class SchemaParser {
  private readonly words: string[];
  private next = 0;
  private readonly types = new Map<string, StructType>();
  private readonly protocols: Protocol[] = [];

  constructor(source: string) {
    // Line breaks and spacing carry no meaning once the text is split, but a `#` comment runs to
    // the end of its line, so comments must go before the split.
    this.words = source.replace(/#.*/g, '').match(/\w+|[.{}:*()]/g) ?? [];
  }

  parse(): Schema {
    while (this.next < this.words.length) {
      if (this.skip('.')) this.record(this.word());
      else this.protocol(this.word(), Number(this.word()));
    }
    // This check has to wait for the end of the source, as a name may be defined after its last
    // use.
    for (const { name, fields } of this.types.values()) {
      if (!fields.length && !this.defined.has(name)) throw new Error(`"${name}" is not defined`);
    }
    return new Schema([...this.types.values()], this.protocols);
  }

  private readonly defined = new Set<string>();

  private word(): string {
    return this.words[this.next++] ?? '';
  }

  private skip(word: string): boolean {
    if (this.words[this.next] !== word) return false;
    this.next++;
    return true;
  }

  private expect(word: string): void {
    if (!this.skip(word)) throw new Error(`Expected "${word}", found "${this.words[this.next]}"`);
  }

  /** A type may be referenced before it is defined. */
  private type(name: string): StructType {
    // The placeholder is registered at once and later filled in place by record, so earlier
    // references, and a record's references to itself, see the finished fields.
    const type = this.types.get(name) ?? { name, fields: [] };
    this.types.set(name, type);
    return type;
  }

  private record(name: string): StructType {
    const type = this.type(name);
    if (this.defined.has(name)) throw new Error(`"${name}" is defined twice`);
    this.defined.add(name);
    this.expect('{');
    while (!this.skip('}')) type.fields.push(this.field());
    // encodeStruct relies on ascending tags, while the source may list fields in any order.
    type.fields.sort((a, b) => a.tag - b.tag);
    return type;
  }

  private field(): Field {
    const name = this.word();
    const tag = Number(this.word());
    this.expect(':');
    const isList = this.skip('*');
    const typeName = this.word();
    const field: Field = {
      name,
      tag,
      type: builtIns.has(typeName) ? (typeName as BuiltIn) : this.type(typeName),
    };
    if (isList) field.isList = true;
    if (!this.skip('(')) return field;
    // For "*entry()" the closing bracket follows at once, so the key is the field named `key`; for
    // "*item(id)" the next word, `id`, is the key.
    field.isMap = this.skip(')');
    field.key = field.isMap ? 'key' : this.word();
    if (!field.isMap) this.expect(')');
    return field;
  }

  private protocol(name: string, tag: number): void {
    const rival = this.protocols.find((each) => each.name === name || each.tag === tag);
    if (rival) throw new Error(`"${name} ${tag}" collides with "${rival.name} ${rival.tag}"`);
    const protocol: Protocol = { name, tag };
    this.expect('{');
    while (!this.skip('}')) {
      const part = this.word() as 'request' | 'response';
      // An inline body becomes a record of its own, such as `verify_token_request`, and shares the
      // namespace of the named records. The brace is only peeked at here because record consumes
      // it.
      protocol[part] =
        this.words[this.next] === '{' ? this.record(`${name}_${part}`) : this.type(this.word());
    }
    this.protocols.push(protocol);
  }
}
