/*
 * Creates one instance of each player system, then fills them once SPlayer holds a record. Gems
 * and equipment arrive through HTTP callbacks, so their systems are set up later than the backpack
 * and items, in whichever order the replies come. It also watches the player's level to set
 * Morv.newLevel.
 */
import { HttpFunction } from '#main/net/http/HttpFunction';
import { HEquipSystem } from '#main/player/equipment/HEquipSystem';
import { GemSystem } from '#main/player/gems/GemSystem';
import { ItemSystem } from '#main/player/items/ItemSystem';
import { Morv } from '#main/player/Morv';
import type { AccountInfo } from '#main/player/older/AccountInfo';
import { BackpackSystem } from '#main/player/older/BackpackSystem';
import { EquipSystem } from '#main/player/older/EquipSystem';
import type { FashionData } from '#main/player/older/FashionData';
import { HeroSystem } from '#main/player/older/HeroSystem';
import { PlayerModel } from '#main/player/PlayerModel';
import { SPlayer } from '#main/player/SPlayer';
import { SkillSystem } from '#main/player/skills/SkillSystem';
import type { EUIName } from '#main/ui/UIConst';

interface PropertyBar {
  changeAssetsShowContent(page: EUIName): void;
}

/** Creates the player's systems and populates them from the player record. */
export class PlayerCtrl {
  readonly model = new PlayerModel();
  readonly heroSystem = new HeroSystem();
  readonly equipSystem = new EquipSystem();
  readonly backpackSystem = new BackpackSystem();
  readonly hEquipSystem = new HEquipSystem();
  readonly gemSystem = new GemSystem();
  readonly itemSystem = new ItemSystem();
  readonly skillSystem = new SkillSystem();
  private propertyView: PropertyBar | undefined;

  get account(): AccountInfo {
    return this.model.accountInfo;
  }

  get fashionData(): FashionData {
    return this.model.fashionData;
  }

  /** Populates the systems from each new record. Gems and equipment must be requested separately. */
  initInGameStart(): void {
    this.backpackSystem.initInGameStart();
    // The reply goes into SPlayer's holder before the system initialises; the equipment request
    // below keeps the same order.
    HttpFunction.reqGemstoneList((gem) => {
      SPlayer.Inst.hGemstones.initGemList(gem);
      this.gemSystem.init();
    });
    HttpFunction.getEquipList((equipment) => {
      SPlayer.Inst.hEquipments.initEquipmentList(equipment);
      this.hEquipSystem.initAllEquipData();
      this.hEquipSystem.initInGameStart();
    });
    this.itemSystem.init();
    // SPlayer calls this method again when it renews the record and keeps the same level object,
    // so the old listener is removed before adding it, to avoid registering it twice.
    SPlayer.Inst.level.removeListener(this.onLevelSet, this);
    SPlayer.Inst.level.addListener(this.onLevelSet, this);
  }

  /**
   * Until a view is set here, centerNodeChange does nothing, and earlier page changes are not
   * replayed.
   */
  setPlayerPropertyView(view: PropertyBar): void {
    this.propertyView = view;
  }

  /** Called when the main screen switches pages. */
  centerNodeChange(page: EUIName): void {
    this.propertyView?.changeAssetsShowContent(page);
  }

  /**
   * Ignores the value, so it marks any level notification, not just an increase.
   */
  private onLevelSet(): void {
    Morv.newLevel = true;
  }
}
