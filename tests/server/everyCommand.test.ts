import { createHash } from 'node:crypto';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import type { Contract } from '#main/net/contract';
import { isRecord } from '#main/net/shape';
import type { Reply } from '#main/player/records';
import { findFamilies } from '#server/findFamilies';
import { GameServer } from '#server/GameServer';
import { ReplyCode } from '#server/Refusal';
import { StaticTables } from '#server/StaticTables';
import { schemas } from '#server/socket/schemas';

type Path = readonly string[];

const PLAYER = 'advanced';
const KEY = 'key';

/** No validator may accept these as a scalar. */
const NEVER_VALID = [{ toString: 1, valueOf: 1 }, [[{}], null], 'x'.repeat(100_001)];

/** No number field may accept these. */
const NO_NUMBERS = [1e308, -1e308, '1e999', 'NaN', 2 ** 53, true];

/** These may pass validation, and must then do no harm. */
const AWKWARD = [
  undefined,
  null,
  '',
  -50,
  0,
  0.5,
  '1.0',
  1000,
  2 ** 53 - 1,
  '__proto__',
  'length',
  '\ud800',
  [],
  {},
];

/** Per command, how many of the player's ids are tried to find a request that succeeds. */
const MOST_TRIES = 400;

const tables = staticData();
const families = await findFamilies();
const dataFolder = mkdtempSync(join(tmpdir(), 'game-'));
const server = await GameServer.start({
  port: 0,
  dataFolder,
  families,
  tables,
  version: '1.0.0',
  integrityKey: KEY,
  developer: true,
  chance: () => 0,
});
afterAll(async () => {
  await server.close();
  rmSync(dataFolder, { recursive: true });
});

const realm = server.realms.get(1)!;
for (const account of [PLAYER, 'bob']) realm.enter(account, 'debug');
// Settlements pass the ticket check only while a battle is running.
for (const [name, { contract }] of families.commands) {
  if (/start$/i.test(name)) realm.run(PLAYER, name, contract.data.example);
}
const start = realm.find(PLAYER)!;
const itemOfEachType = new Map(
  new StaticTables(tables).rows('Item').map(({ type, _id }) => [type, String(_id)]),
);
const heldIds = [...new Set([...itemOfEachType.values(), ...idsIn(start)])];

/** Collects a record's id fields, and a few keys of each map that is keyed by id. */
function idsIn(record: object, found = new Set<string>()): Set<string> {
  for (const [key, value] of Object.entries(record)) {
    if (typeof value === 'string' && /id$/i.test(key) && value) found.add(value);
    if (!isRecord(value)) continue;
    const keys = Object.keys(value);
    const isById =
      keys.length > 0 && keys.every((each) => isRecord(value[each])) && keys.some((each) => /\d/.test(each));
    if (isById) for (const each of [keys[0], keys[keys.length >> 1], keys.at(-1)!]) found.add(each);
    else idsIn(value, found);
  }
  return found;
}

/** Yields the path and the value of everything in the data, lists and records included. */
function* fieldsOf(data: unknown, path: Path = []): Iterable<[Path, unknown]> {
  yield [path, data];
  if (typeof data !== 'object' || data === null) return;
  for (const [key, value] of Object.entries(data)) yield* fieldsOf(value, [...path, key]);
}

function replaced(data: unknown, [key, ...rest]: Path, value: unknown): unknown {
  if (key === undefined) return value;
  const copy = structuredClone(data) as Record<string, unknown>;
  return Object.assign(copy, { [key]: replaced(copy[key], rest, value) });
}

/** Runs a command on the player's initial state, and returns the reply and the resulting record. */
function attempt(name: string, data: unknown): { reply: Reply; record: object } {
  return server.clock.hold(() => {
    const reply = realm.run(PLAYER, name, data);
    const record = realm.find(PLAYER)!;
    if (reply.r === 0) realm.transact(({ players }) => players.put(PLAYER, structuredClone(start)));
    return { reply, record };
  });
}

/**
 * The contract's example request, with a valid seal or an id that the player holds filled in where needed.
 */
function requestFor(name: string, { data }: Contract): unknown {
  let example = data.example as Record<string, unknown>;
  if ('verify' in example) {
    const sealed = `sData=${example.sData}&sTime=${example.sTime}&sDE=${example.sDE}${KEY}`;
    example = { ...example, verify: createHash('md5').update(sealed).digest('hex') };
  }
  const variants = [...fieldsOf(example)]
    .filter(([, value]) => value === '1')
    .flatMap(([path]) => heldIds.map((id) => replaced(example, path, id)));
  const tries = [example, ...variants].slice(0, MOST_TRIES);
  return tries.find((each) => attempt(name, each).reply.r === 0) ?? example;
}

/** NaN and Infinity are stored as null. */
const brokenIn = (record: object): string[] =>
  [...fieldsOf(record)]
    .filter(([path, value]) => {
      if (typeof value !== 'number') return value === null;
      const isCount = /(count|num|level)$/i.test(path.at(-1)!);
      return isCount
        ? !Number.isSafeInteger(value) || value < 0
        : !(Math.abs(value) <= Number.MAX_SAFE_INTEGER);
    })
    .map(([path, value]) => `${path.join('.')} = ${value}`);

/** The fields of a reply that the WebSocket schema would drop. */
function unsent(name: string, reply: Reply): string[] {
  const known = schemas.requests.protocol(name).response?.fields.map((field) => field.name);
  return Object.keys(reply).filter((field) => !known?.includes(field));
}

it.each([...families.commands])('%s withstands hostile data in every field', (name, { contract }) => {
  const request = requestFor(name, contract);
  const untouched = JSON.stringify(realm.find(PLAYER));
  const faults: string[] = [];

  function probe(path: Path, value: unknown, mustRefuse: boolean): void {
    const { reply, record } = attempt(name, replaced(request, path, value));
    const fault = (what: string) =>
      faults.push(`data.${path.join('.')} = ${JSON.stringify(value)?.slice(0, 40)}: ${what}`);
    if (reply.r === ReplyCode.Broken) fault('the command threw');
    if (reply.r !== 0) {
      if (JSON.stringify(record) !== untouched) fault('refused, but the record changed');
      return;
    }
    if (mustRefuse) fault('accepted');
    for (const broken of brokenIn(record)) fault(`left ${broken}`);
    if (contract.isSocket) for (const field of unsent(name, reply)) fault(`the schema drops ${field}`);
  }

  probe([], request, false);
  for (const [path, example] of fieldsOf(request)) {
    // An ignored field has no example.
    const isSingle = example !== undefined && typeof example !== 'object';
    for (const value of NEVER_VALID) probe(path, value, isSingle);
    for (const value of NO_NUMBERS) probe(path, value, typeof example === 'number');
    for (const value of AWKWARD) probe(path, value, false);
  }
  expect(faults).toEqual([]);
});
