import { createHash } from 'node:crypto';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it, onTestFinished, vi } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import type { Contract } from '#main/net/contract';
import { isRecord, Malformed } from '#main/net/shape';
import type { Reply } from '#main/player/records';
import { findFamilies } from '#server/findFamilies';
import { GameServer } from '#server/GameServer';
import { Refusal, ReplyCode } from '#server/Refusal';
import { StaticTables } from '#server/StaticTables';
import { schemas } from '#server/socket/schemas';
import { type Change, Store } from '#server/store/Store';
import { TIME_ZONE } from '#tests/pinDate';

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
  timeZone: TIME_ZONE,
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
const start = frozen(realm.find(PLAYER)!);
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

/** Returns the data as the handler would receive it, or `undefined` if the contract refuses it. */
function cleaned({ data }: Contract, sent: unknown): string | undefined {
  try {
    return JSON.stringify(data(sent ?? {}, 'data'));
  } catch (error) {
    if (error instanceof Malformed) return undefined;
    throw error;
  }
}

/**
 * Drops the requests that are refused before the handler writes to the player. They share one frozen record,
 * which spares parsing it for each.
 */
function worthRunning(name: string, requests: unknown[]): unknown[] {
  const command = families.commands.get(name)!;
  return realm.transact((transaction) => {
    const call = transaction.callFor(start);
    return requests.filter((data) => {
      try {
        command.run(data, call);
        return true;
      } catch (error) {
        return !(error instanceof Refusal || error instanceof Malformed);
      }
    });
  });
}

function frozen<T>(value: T): T {
  if (typeof value === 'object' && value !== null) Object.values(value).forEach(frozen);
  return Object.freeze(value);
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
  if (realm.run(PLAYER, name, example).r === 0) return example;
  const variants = [...fieldsOf(example)]
    .filter(([, value]) => value === '1')
    .flatMap(([path]) => heldIds.map((id) => replaced(example, path, id)));
  const tries = variants.slice(0, MOST_TRIES);
  return worthRunning(name, tries).find((each) => realm.run(PLAYER, name, each).r === 0) ?? example;
}

/** Returns the numbers that must not be stored, by their paths. NaN and Infinity are stored as null. */
function brokenIn(record: object, path = '', found: string[] = []): string[] {
  for (const [key, value] of Object.entries(record)) {
    if (value === null || (typeof value === 'number' && !isFit(key, value)))
      found.push(`${path}${key} = ${value}`);
    else if (typeof value === 'object') brokenIn(value, `${path}${key}.`, found);
  }
  return found;
}

function isFit(key: string, value: number): boolean {
  if (Number.isSafeInteger(value) && value >= 0) return true;
  return !/(count|num|level)$/i.test(key) && Math.abs(value) <= Number.MAX_SAFE_INTEGER;
}

/** The fields of a reply that the WebSocket schema would drop. */
function unsent(name: string, reply: Reply): string[] {
  const known = schemas.requests.protocol(name).response?.fields.map((field) => field.name);
  return Object.keys(reply).filter((field) => !known?.includes(field));
}

it.each([...families.commands])('%s withstands hostile data in every field', (name, { contract }) => {
  // Writes are intercepted, so every request sees the same records.
  const written: Change[] = [];
  const write = vi
    .spyOn(Store.prototype, 'write')
    .mockImplementation((changes) => void written.push(...changes));
  onTestFinished(() => write.mockRestore());
  const request = requestFor(name, contract);
  const outcomes = new Map<string | undefined, { isAccepted: boolean; faults: string[] }>();
  const faults: string[] = [];

  function attempt(data: unknown) {
    written.length = 0;
    const reply = realm.run(PLAYER, name, data);
    const isAccepted = reply.r === ReplyCode.Good;
    const faults = written.flatMap(({ shelf, text = '{}' }) =>
      isAccepted
        ? brokenIn(JSON.parse(text)).map((broken) => `left ${broken} in ${shelf}`)
        : `refused, but changed ${shelf}`,
    );
    if (reply.r === ReplyCode.Broken) faults.push('the command threw');
    if (isAccepted && contract.isSocket)
      faults.push(...unsent(name, reply).map((field) => `the schema drops ${field}`));
    return { isAccepted, faults };
  }

  /**
   * Deduplicates: requests that reach the handler as the same data run once, as do those that don't reach it.
   */
  function probe(path: Path, value: unknown, mustRefuse: boolean): void {
    const data = replaced(request, path, value);
    const key = cleaned(contract, data);
    const outcome = outcomes.get(key) ?? attempt(data);
    outcomes.set(key, outcome);
    for (const fault of mustRefuse && outcome.isAccepted ? ['accepted'] : outcome.faults) {
      faults.push(`data.${path.join('.')} = ${JSON.stringify(value)?.slice(0, 40)}: ${fault}`);
    }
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
