/*
 * Stores the adventure maps as the nested arrays they arrive in and edits them in place, next to
 * loose fields about the open panel and its event. `setQiYuData` has to run first, because the
 * health, team and buff methods index a map without checking that it exists. Some methods take a
 * map's position in the list, 0 for today's and 1 for the treasure's, while the node methods and
 * `getCangBaoInfo` take its id. Mixing the two up finds the wrong map or none.
 */
import type { Node } from '#engine/Node';
import { always } from '#main/core/older/always';
import { withAccessors, withAnswers } from '#main/legacy/template/stores/methods';

type Buff = [type: number, value: number, extra: unknown];
type EventNode = [id: number, state: number, _: unknown, _: unknown, values: number[], more: unknown];
type AdventureMap = [
  id: number,
  _: unknown,
  nodes: EventNode[],
  buffs: [Buff[]],
  /** By card. */
  usedHp: number[],
  /** Which parts of the treasure's map were found. */
  bitsId: number,
  bits: unknown,
  ...team: number[],
];

/**
 * STATE, VALUES and MORE are positions in an EventNode, and SMELTED is a position in that node's
 * values. BUFFS, USED_HP, BITS_ID and BITS are positions in an AdventureMap. DONE is a state, not
 * a position. A change to either tuple type has to be repeated here.
 */
const STATE = 1;
const DONE = 1;
const VALUES = 4;
const MORE = 5;
const SMELTED = 1;
const BUFFS = 3;
const USED_HP = 4;
const BITS_ID = 5;
const BITS = 6;
/** These are used up at once. */
const INSTANT_BUFFS: readonly number[] = [0, 7];

class Fields {
  /** Today's map, then the treasure's. */
  qiyuData: AdventureMap[] = [];
  /** The full health of each card. */
  cardHPTable: number[] = [];
  today_mapId = 0;
  cangbao_mapId = 0;
  curcangbaoQiYuMapBitMapId?: number;
  curcangbaoQiYuMapBitMapInfo?: unknown;
  // The open panel and its event
  curLayer?: Node;
  curLayerName?: string;
  eventType?: number;
  curNodeId?: number;
  curMingYunAnswer?: string;
  curMiTi?: string;
  curEventId?: number;
  curEventType?: number;
  curSuiPianId?: number;
  curCangBaoTuId?: number;
  addRLValue?: number;
  ingleState?: number;
  qiyutype?: number;
  curMaoZeiType?: number;
  // Whether to show the notices of the smelter and the secret vault
  rongLianNotice = true;
  MiBaoKuNotice = true;
}

/** The older template's adventure maps. */
export default class QiYuData extends withAnswers(
  withAccessors(Fields, (store) => store, {
    curNodeId: 'getCurNodeId',
    curMingYunAnswer: 'setCurMingYunAnswer',
    curMiTi: 'setMiTi',
    curEventId: 'setCurEventId',
    curEventType: 'getCurEventType setCurEventType',
    curSuiPianId: 'getCurSuiPianId setCurSuiPianId',
    curCangBaoTuId: 'setCurCangBaoTuId',
    addRLValue: 'getRLAddValue setRLAddValue',
    ingleState: 'getSingleState setSingleState',
    qiyutype: 'getQiYuType setQiYuType',
    curMaoZeiType: 'getMaoZeiType setMaoZeiType',
    rongLianNotice: 'getRongLianNotice setRongLianNotice',
    MiBaoKuNotice: 'getMiBaoKuNotice setMiBaoKuNotice',
  }),
  [always(0), 'getIndexMiBaoKu'],
) {
  setQiYuData(maps: AdventureMap[]): void {
    // The array is kept, not copied, so later edits also show in the caller's maps.
    this.qiyuData = maps;
    const [today, treasure] = maps;
    this.today_mapId = today?.[0] ?? 0;
    this.cangbao_mapId = treasure?.[0] ?? 0;
    // Without a treasure map, or with a bits id of 0, the previous bits and their id stay.
    if (!treasure?.[BITS_ID]) return;
    this.curcangbaoQiYuMapBitMapId = treasure[BITS_ID];
    this.curcangbaoQiYuMapBitMapInfo = treasure[BITS];
  }

  getQiYuData(index: number): AdventureMap | undefined {
    return this.qiyuData[index];
  }

  getTargetMap(index: number): AdventureMap | Record<string, never> {
    return this.qiyuData[index] ?? {};
  }

  getCeShiMapId(kind: number): number {
    return kind === 1 ? this.today_mapId : this.cangbao_mapId;
  }

  // The open panel

  setCurOpenPanel(layer: Node, name: string, eventType: number, node: number): void {
    this.curLayer = layer;
    this.curLayerName = name;
    this.eventType = eventType;
    this.curNodeId = node;
  }

  getCurPanelInfo() {
    return [this.curLayer, this.curLayerName, this.eventType, this.curNodeId];
  }

  /**
   * Only forgets the panel and leaves its node in the scene. `closeCurOpenlayer` does remove the
   * node, but keeps the name, event type and node id.
   */
  removeCurOpenPanel(): void {
    this.curLayer = undefined;
    this.curLayerName = undefined;
    this.eventType = 0;
    this.curNodeId = 0;
  }

  closeCurOpenlayer(): void {
    this.curLayer?.removeFromParent();
    this.curLayer = undefined;
  }

  // Its event

  getCurMingYunAnswer(): string {
    return this.curMingYunAnswer ?? '';
  }

  getMiTi(): string | false {
    return this.curMiTi || false;
  }

  getCurEventId(): number | false {
    return this.curEventId || false;
  }

  getCurCangBaoTuId(): number {
    return this.curCangBaoTuId ?? 0;
  }

  /**
   * Clears the health table and most event fields. The maps, their ids, the panel and the notice
   * flags stay.
   */
  clearAllData(): void {
    this.cardHPTable = [];
    this.curMingYunAnswer = undefined;
    this.curMiTi = undefined;
    this.curNodeId = undefined;
    this.curEventId = undefined;
    this.curEventType = undefined;
    this.curCangBaoTuId = undefined;
    this.curMaoZeiType = undefined;
  }

  // Event nodes

  getNodeInfo(map: number, node: number): EventNode | [] {
    return this.nodes(map, node)[0] ?? [];
  }

  setEventState(map: number, node: number, state: number): void {
    for (const found of this.nodes(map, node)) found[STATE] = state;
  }

  /**
   * Marks the node as done and swaps in its new values. The first two entries of the answer are
   * skipped, and the values array is stored without a copy.
   */
  replaceEventState(
    map: number,
    node: number,
    [, , values, more]: readonly [_: unknown, _: unknown, values: number[], more: unknown],
  ): void {
    for (const [, , nodes] of this.maps(map)) {
      const found = nodes.find(([id]) => id === node);
      if (found) [found[STATE], found[VALUES], found[MORE]] = [DONE, values, more];
    }
  }

  /**
   * Changes only the first match, unlike `setEventState`, which changes every node with this id.
   */
  setSingleEventState(map: number, node: number, index: number, value: number): void {
    const [found] = this.nodes(map, node);
    if (found) found[VALUES][index] = value;
  }

  refreshRongLianState(map: number, node: number, delta: number): void {
    for (const found of this.nodes(map, node)) found[VALUES][SMELTED] += delta;
  }

  // The treasure's map

  getTempBitMap(): [id: number | undefined, bits: unknown] {
    return [this.curcangbaoQiYuMapBitMapId, this.curcangbaoQiYuMapBitMapInfo];
  }

  getCangBaoInfo(map: number): [id: number, bits: unknown] | [] {
    const [found] = this.maps(map);
    return found ? [found[BITS_ID], found[BITS]] : [];
  }

  /**
   * The keys are the bits ids of the maps, not the map ids. Maps without an entry keep their bits,
   * and if several match, the last one becomes the current bits.
   */
  setCangBaoInfo(bitsById: Readonly<Record<number, unknown>>): void {
    for (const map of this.qiyuData) {
      const bits = bitsById[map[BITS_ID]];
      if (!bits) continue;
      map[BITS] = bits;
      this.curcangbaoQiYuMapBitMapInfo = bits;
    }
  }

  // Health and team

  getQiYuUseHp(index: number, card: number): number {
    return this.qiyuData[index][USED_HP][card];
  }

  setQiYuUseHp(index: number, card: number, hp: number): void {
    this.qiyuData[index][USED_HP][card] = hp;
  }

  setQiYuAllUseHp(index: number, delta: number): void {
    const map = this.qiyuData[index];
    // These are amounts of lost health, so a negative delta heals. With 30 lost, a delta of -50
    // gives 0 instead of -20. Nothing caps the loss at the card's full health.
    map[USED_HP] = map[USED_HP].map((hp) => Math.max(0, hp + delta));
  }

  getCardMaxHP(card: number): number {
    return this.cardHPTable[card];
  }

  setCardMaxHP(card: number, hp: number): void {
    this.cardHPTable[card] = hp;
  }

  getTeam(index: number): number[] {
    const map = this.qiyuData[index];
    return [map[7], map[8], map[9], map[10], map[11]];
  }

  /**
   * Writes all five places, so a shorter team leaves undefined in the rest.
   */
  setTeam(index: number, team: readonly number[]): void {
    const map = this.qiyuData[index];
    [map[7], map[8], map[9], map[10], map[11]] = team;
  }

  // Buffs

  addBuff(index: number, [type, value, extra]: Readonly<Buff>): void {
    if (INSTANT_BUFFS.includes(type)) return;
    const [buffs] = this.qiyuData[index][BUFFS];
    const same = buffs.find((buff) => buff[0] === type);
    // Buffs of one type add up in a single entry: a value of 5 followed by 3 is kept as 8. The
    // first entry's extra stays and the later one is dropped.
    if (same) same[1] += value;
    else buffs.push([type, value, extra]);
  }

  getTargetAddBuff(index: number, type: number): number {
    const [buffs] = this.qiyuData[index][BUFFS];
    return buffs.find((buff) => buff[0] === type)?.[1] ?? 0;
  }

  private maps(id: number): AdventureMap[] {
    return this.qiyuData.filter((map) => map[0] === id);
  }

  /**
   * Returns the stored nodes themselves, so what callers write to them reaches the maps. An
   * unknown map or node gives an empty list.
   */
  private nodes(map: number, id: number): EventNode[] {
    return this.maps(map).flatMap(([, , nodes]) => nodes.filter((node) => node[0] === id));
  }
}
