import { expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { DAY } from '#main/core/time/seconds';
import { ProductType } from '#main/net/contracts/orders';
import { QuickClaim } from '#main/net/contracts/quickClaims';
import { GiftType } from '#main/net/contracts/shop';
import { isRecord, Malformed } from '#main/net/shape';
import { Item } from '#main/player/items/Item';
import { giftCodes } from '#server/content/giftCodes';
import { findFamilies } from '#server/findFamilies';
import type { GameServer } from '#server/GameServer';
import { advancedPlayer } from '#server/player/advancedPlayer';
import { gainHero } from '#server/player/heroes';
import { setCount } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import type { Realm } from '#server/Realm';
import { Refusal } from '#server/Refusal';
import type { Transaction } from '#server/Transaction';
import { startServer } from '#tests/server/play';

type Data = Record<string, unknown>;

/** What changes something for players who have passed no level. Any other command that shows up lacks its gate. */
const OPEN_TO_ALL = [
  // Battles and what they pay.
  ...['pve_game_start', 'task_pickMainTask'],
  // The spellbook, and the packs of the skills that are learnt.
  ...['skill_upgrade', 'skill_secret_study', 'global_shopNewExchange 203', 'global_create_order 34'],
  // Energy, and the boxes in the bag.
  ...[
    'global_exchange 5002',
    'global_watch_ad 10',
    'global_pickStaminaSupply',
    'global_recoveryStaminaSupply',
  ],
  'global_useItem',
  // The first chests hold gems.
  'gem_lockstatus',
  // Packs for money that are pushed in time of need, or that no screen shows.
  ...[35, 9, 11, 12, 14].map((type) => `global_create_order ${type}`),
];

/** These commands serve many features, so their requests are told apart. */
const featureOf: Readonly<Record<string, (data: Data) => unknown>> = {
  global_create_order: ({ type }) => type,
  global_exchange: ({ shopId }) => shopId,
  global_quickPicked: ({ type }) => type,
  global_shopNewExchange: ({ id }) => String(id).slice(0, 3),
  global_watch_ad: ({ id }) => id,
};

/** Of the requests for one feature that may succeed. */
const MOST_TRIES = 5;

const tables = staticData();

/** The ids of all things that a request can name. The largest tables are about battles. */
const ids = new Set(
  Object.values(tables).flatMap((rows) =>
    Array.isArray(rows) && rows.length < 300 ? rows.map((row) => String((row as Data)._id)) : [],
  ),
);

/** Finishes every task, and fills what adds up towards a reward. */
function finishAll(record: Data): void {
  if ('isFinish' in record) Object.assign(record, { isFinish: true, isPicked: false });
  for (const [key, value] of Object.entries(record)) {
    if (isRecord(value)) finishAll(value);
    else if (/(activityNum|points|_score|AmassDay|AmassNum|gift_total)$/i.test(key)) record[key] = 10_000;
  }
}

/** A player who owns and has done everything, but has passed no level. */
function enterRichNewcomer(server: GameServer): PlayerState {
  const realm = server.realms.get(1)!;
  realm.enter('ann', 'debug');
  realm.transact(({ players, call }) => {
    const { id } = players.get('ann')!.character;
    const ann = players.put('ann', advancedPlayer({ id, account: 'ann', platform: 'debug' }, call));
    gainHero(ann, call, String(call.tables.rows('Hero')[0]._id));
    setCount(ann, Item.exp, 0);
    ann.calendar.showcaseSince = call.clock.today;
    const { character } = ann;
    Object.assign(character, { level: 1, pve: {}, studio: { ...character.studio, studioTables: {} } });
    Object.assign(character.global, { max_level: 0, PlayerTitle: 1 });
    delete character.studio.lastPatalTime;
  });
  server.clock.advance(DAY);
  realm.transact(({ call }) => {
    const { character } = call.other('ann')!;
    finishAll(character.tasks as unknown as Data);
    finishAll(character.global as unknown as Data);
  });
  return realm.find('ann')!;
}

/** Fields that choose among what another field names, so that their example will do. */
const CHOICES = ['customId', 'planId', 'slotId', 'att1', 'att2'];

function* requestsFor(name: string, example: Data, player: PlayerState): Iterable<Data> {
  const { hero, tasks } = player.character;
  const held = [player.equipments, player.gems, hero.heroList].flatMap((all) => Object.keys(all).slice(0, 3));
  const events = Object.keys(tasks.CustomActivity);
  const types = name === 'global_create_order' ? ProductType : { ...QuickClaim, ...GiftType };
  const variants: readonly Data[][] = [
    giftCodes.map(({ code }) => ({ cdKey: code })),
    events.map((key) => ({ typ: key, activityType: key })),
    Object.values(types).map((type) => ({ type })),
    held.map((uid) => ({ uid, uidArray: [uid] })),
  ];
  const isVaried = (field: string) => variants.some(([first]) => field in first);
  let requests = [example];
  for (const list of variants.filter(([first]) => Object.keys(first).some((field) => field in example)))
    requests = requests.flatMap((data) => list.map((fields) => ({ ...data, ...fields })));
  yield* requests;
  for (const field of Object.keys(example)) {
    if (isVaried(field) || CHOICES.includes(field) || !/id$/i.test(field)) continue;
    for (const data of requests) for (const id of ids) yield { ...data, [field]: id };
  }
}

/** What a request may gain, lose or change. Counters and times don't matter. */
function belongings({ character, equipments, gems }: PlayerState): string {
  const { items, equipment, gem, hero, skin, wall, circle, lineup, skills, global } = character;
  const { openOrders } = global;
  return JSON.stringify({
    ...{ equipments, gems, items, equipment, gem, hero, skin, wall, circle, lineup, skills, openOrders },
  });
}

const DISCARD = new Error('Nothing is kept');

/** Runs something in a transaction that changes nothing in the end. */
function inVain<T>(realm: Realm, work: (transaction: Transaction) => T): T {
  let result: T;
  const run = () =>
    realm.transact((transaction) => {
      result = work(transaction);
      throw DISCARD;
    });
  expect(run).toThrow(DISCARD);
  return result!;
}

function frozen<T>(value: T): T {
  if (typeof value === 'object' && value !== null) Object.values(value).forEach(frozen);
  return Object.freeze(value);
}

function isRefused(work: () => unknown): boolean {
  try {
    work();
    return false;
  } catch (error) {
    return error instanceof Refusal || error instanceof Malformed;
  }
}

it('a new account gets nothing from features that open later', async () => {
  const { commands } = await findFamilies();
  const server = await startServer({ tables, developer: false });
  const realm = server.realms.get(1)!;
  const player = frozen(enterRichNewcomer(server));
  const open = new Set<string>();
  for (const [name, { contract, developerOnly, run }] of commands) {
    if (developerOnly) continue;
    const requests = [...requestsFor(name, contract.data.example as Data, player)];
    // The frozen record ends a command at its first change, which spares reading it for each request.
    const candidates = inVain(realm, (transaction) => {
      const call = transaction.callFor(player);
      return requests.filter((data) => !isRefused(() => run(data, call)));
    });
    const tries = new Map<string, number>();
    for (const data of candidates) {
      const label = [name, featureOf[name]?.(data) ?? []].flat().join(' ');
      const count = (tries.get(label) ?? 0) + 1;
      tries.set(label, count);
      if (open.has(label) || count > MOST_TRIES) continue;
      const changes = inVain(realm, (transaction) => {
        const call = transaction.callOf('ann')!;
        const before = belongings(call.player);
        return !isRefused(() => run(data, call)) && belongings(call.player) !== before;
      });
      if (changes) open.add(label);
    }
  }
  expect([...open].sort()).toEqual([...OPEN_TO_ALL].sort());
}, 180_000);
