/*
 * Maps key codes to developer actions such as granting items, opening guides and panels, or
 * changing the wall. While enabled, each key press is looked up in `actions` and the entry is
 * called with the UI manager given to the constructor.
 */
import { input } from '#engine/input';
import { Core } from '#main/core/Core';
import { GM } from '#main/core/config/GM';
import { features } from '#main/core/features';
import { NetworkClient } from '#main/net/NetworkClient';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Item } from '#main/player/items/Item';
import { LayerType } from '#main/ui/layers/LayerType';
import { UIe } from '#main/ui/RES';
import { UIID } from '#main/ui/UIID';
import type { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const popup = (manager: UIMgrCmpt, key: string) => manager.OpenPrefabByType(key, null, LayerType.PopUp);

/**
 * Builds a handler instead of dispatching at once. The key mapped to `wall(-100, 0)` sends hp -100
 * and shield 0.
 */
const wall = (hp: number, shield: number) => () => Core.message.dispatchEvent('WallGSet', { hp, shield });

/**
 * The flag is raised only around this calculation, so that other calculations don't run in
 * detailed mode.
 */
function printPowerDetails(): void {
  LogicFormula.SuperDetailed = true;
  LogicFormula.calculateTotalCE(false);
  LogicFormula.SuperDetailed = false;
}

/** Actions by key code. The server rejects grants outside developer mode. */
const actions: Record<number, (manager: UIMgrCmpt) => void> = {
  // `quickPass` is handed over as the request's callback, so the key press itself doesn't run it.
  80: () =>
    NetworkClient.DoGamePostAsync('global_add_items', { itemId: Item.stamina, count: 6 }, () =>
      features.quickPass(),
    ),
  84: (manager) => {
    manager.GMGuide = true;
    features.guide.open('5001');
  },
  89: () => features.guide.open('1001'),
  85: (manager) => popup(manager, UIe.Prefab.Unfinished),
  70: () => {
    Core.gui.remove(UIID.PlotUI);
    Core.message.dispatchEvent('PerformingFinished');
  },
  82: () => NetworkClient.DoGamePostAsync('global_haveError', { errors: undefined }, () => {}),
  // The wall is saved on every press, even when there is no valid GM node to toggle.
  71: (manager) => {
    if (manager.GMNode?.isValid) manager.GMNode.active = !manager.GMNode.active;
    features.battle.saveWall();
  },
  72: () => Core.message.dispatchEvent('PrepareToTeamraidBattle', { level: 1 }),
  66: (manager) => popup(manager, UIe.Prefab.bag),
  87: (manager) => {
    if (manager.GMWallNode?.isValid) manager.GMWallNode.active = !manager.GMWallNode.active;
  },
  90: printPowerDetails,
  187: wall(100, 0),
  189: wall(-100, 0),
  107: wall(0, 100),
  109: wall(0, -100),
  8: () => {
    GM.invincible = !GM.invincible;
  },
  49: (manager) => manager.OpenPrefabByType(UIe.Prefab.skillResearch),
};

/** The keyboard shortcuts that work while the GM tools are on. */
export class DeveloperKeys {
  constructor(private readonly manager: UIMgrCmpt) {}

  enable(): void {
    input.keys.on('key-down', this.press, this);
  }

  /**
   * Must pass the same method and target as `enable`, since that pair identifies the listener.
   */
  disable(): void {
    input.keys.off('key-down', this.press, this);
  }

  /**
   * Keys without an entry are ignored.
   */
  press(key: number): void {
    actions[key]?.(this.manager);
  }
}
