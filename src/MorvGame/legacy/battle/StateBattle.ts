/*
 * Runs a campaign battle that waits for the server's word. `setLevel` must come first, since the
 * request, the model, the background and the monsters all use that level. `start` sends the
 * request over the socket, and the reply arrives as a message that `onStarted` turns into
 * `started`. The listener lives only from `stateBegin` to `stateEnd`.
 */
import { BattleState } from '#game/battle/states/BattleState';
import { gemstoneDataOf } from '#game/legacy/gems/OlderGem';
import { monstersOfLevel } from '#game/modes/campaign/monstersOfLevel';
import { PVECombatModel } from '#game/modes/campaign/PVECombatModel';
import { PVECombatView } from '#game/modes/campaign/PVECombatView';
import { Core } from '#main/core/Core';
import { ProtoUtil } from '#main/legacy/protocol/ProtoUtil';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import type { SCFightLevel } from '#main/legacy/protocol/replies/levels';
import { CSFightLevel } from '#main/legacy/protocol/requests';
import { C2S } from '#main/net/C2S';
import { Morv } from '#main/player/Morv';

const FIGHT_LEVEL = ProtoUtil.eventName(protocol_id.FIGHT_LEVEL);

/** A battle of the campaign that the older server starts. */
export class StateBattle extends BattleState<PVECombatModel> {
  protected readonly music = 'BGM8';
  protected readonly view = PVECombatView;
  private level = 0;

  /** Call this before the state begins. */
  setLevel(level: number): void {
    this.level = level;
  }

  override stateBegin(): void {
    super.stateBegin();
    Core.message.on(FIGHT_LEVEL, this.onStarted, this);
  }

  override stateEnd(): void {
    super.stateEnd();
    // Names the same handler and target as the subscription, so that a late reply can't start a
    // battle in a state that has ended.
    Core.message.off(FIGHT_LEVEL, this.onStarted, this);
  }

  /** The hero has the gems of its own scheme, not those of the plan in use. */
  protected override equip(model: PVECombatModel): void {
    // The general equipment goes first, so the gems set below have the last word.
    super.equip(model);
    const { hero, backpackSystem } = Morv;
    const ids = hero?.getAllInlayGemstones(hero.inlayScheme) ?? [];
    const gems = ids.map((id) => backpackSystem.getGemstoneById(id));
    // Ids whose gem isn't in the backpack are dropped before the conversion. Without a hero the
    // list is empty, and the model is still given that empty list.
    model.setGemstones(gems.filter((gem) => gem !== undefined).map(gemstoneDataOf));
  }

  protected createModel(attack: number): PVECombatModel {
    const model = new PVECombatModel(this.level, attack);
    // The model is initialised before `equip` puts the hero's gems into it.
    model.init();
    this.equip(model);
    return model;
  }

  protected start(): void {
    C2S.c2s(CSFightLevel.f(this.level));
  }

  protected showBackground(): void {
    Morv.bkgCtrl.showFightBackground(this.level);
  }

  protected monsters() {
    return monstersOfLevel(this.level);
  }

  /** The requested level is played in any case. */
  private onStarted(_event: string, reply: unknown): void {
    // A different level in the reply is only logged.
    if ((reply as SCFightLevel).levelId !== this.level) console.error('服务器返回与当前关卡不一致!');
    this.started();
  }
}
