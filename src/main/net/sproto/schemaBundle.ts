/*
 * Stores a schema as sproto data by encoding it with a schema of its own, and rebuilds it from
 * those bytes. References between objects become numbers on the way out: types turn into positions
 * in the type list and map keys into field tags. Reading resolves them in passes, as a type may
 * refer to a later one. The `group` type is picked by position, so the records describing the
 * format must keep their order.
 */
import { decodeStruct, encodeStruct } from '#main/net/sproto/codec';
import { parseSchema } from '#main/net/sproto/parseSchema';
import { type BuiltIn, type Field, Schema, type StructType } from '#main/net/sproto/Schema';

interface FieldEntry {
  name: string;
  buildin?: number;
  type?: number;
  tag: number;
  array?: boolean;
  key?: number;
  map?: boolean;
}

interface Group {
  type: { name: string; fields: FieldEntry[] }[];
  protocol: { name: string; tag: number; request?: number; response?: number }[];
}

/**
 * The position in this list is the number stored as `buildin`: integer is 0, boolean 1, string 2.
 * Reordering it would change the meaning of schemas already compiled.
 */
const builtIns: readonly BuiltIn[] = ['integer', 'boolean', 'string'];

/** The schema of the compiled schema format itself. */
const [, , , group] = parseSchema(`
  .field { name 0 : string  buildin 1 : integer  type 2 : integer  tag 3 : integer  array 4 : boolean  key 5 : integer  map 6 : boolean }
  .type { name 0 : string  fields 1 : *field }
  .protocol { name 0 : string  tag 1 : integer  request 2 : integer  response 3 : integer }
  .group { type 0 : *type  protocol 1 : *protocol }
`).types;

/** Compiles a schema to the binary form that every peer can load. */
export function compileSchema({ types, protocols }: Schema): Uint8Array {
  // Looks types up by identity, so a field must refer to the very object held in `types`, not to
  // an equal copy.
  const indexOf = (type?: StructType) => (type ? types.indexOf(type) : undefined);
  // Properties left undefined are not encoded. A field "items 2 : *item(id)", where `id` has tag
  // 0, gets `array` true, `key` 0 and no `map`.
  const entry = ({ name, tag, type, isList, key, isMap }: Field): FieldEntry => ({
    name,
    tag,
    ...(typeof type === 'string' ? { buildin: builtIns.indexOf(type) } : { type: indexOf(type) }),
    array: isList,
    key: key ? (type as StructType).fields.find((field) => field.name === key)?.tag : undefined,
    map: isMap || undefined,
  });
  const compiled: Group = {
    type: types.map(({ name, fields }) => ({ name, fields: fields.map(entry) })),
    protocol: protocols.map(({ name, tag, request, response }) => ({
      name,
      tag,
      request: indexOf(request),
      response: indexOf(response),
    })),
  };
  return encodeStruct(group, { ...compiled });
}

/** Throws if the bytes are not a valid schema. */
export function readSchema(bytes: Uint8Array): Schema {
  const { type: entries = [], protocol: protocols = [] } = decodeStruct(group, bytes)
    .values as Partial<Group>;
  // All types exist, still empty, before any field is read, so that typeAt can return a type whose
  // own fields come later.
  const types: StructType[] = entries.map(({ name }) => ({ name, fields: [] }));
  const typeAt = (index?: number): StructType | undefined => {
    if (index === undefined) return undefined;
    // Also catches negative positions, for which the lookup gives undefined.
    if (!types[index]) throw new RangeError(`The schema has no type ${index}`);
    return types[index];
  };
  for (const [i, { fields = [] }] of entries.entries()) {
    types[i].fields = fields.map(({ name, tag, buildin, type, array, map }) => ({
      name,
      tag,
      type: typeAt(type) ?? builtIns[buildin!],
      isList: array,
      isMap: map,
    }));
  }
  // Map keys are stored as tags, which can be resolved only after every type has its fields.
  for (const [i, { fields = [] }] of entries.entries()) {
    // `f` fits both lists because the fields were mapped one to one above.
    for (const [f, { type, key }] of fields.entries()) {
      if (key !== undefined)
        types[i].fields[f].key = typeAt(type)?.fields.find(({ tag }) => tag === key)?.name;
    }
  }
  return new Schema(
    types,
    protocols.map(({ name, tag, request, response }) => ({
      name,
      tag,
      request: typeAt(request),
      response: typeAt(response),
    })),
  );
}
