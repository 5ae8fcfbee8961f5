/*
 * Shows a reward of two wall skill cards in a cell during a headless fight and checks the number
 * on it. That number depends on the cards already held and on the skill's level in the player's
 * wall data, both set while the fight is being built.
 */
import { expect, it } from 'vitest';
import { Node } from '#engine/Node';
import { PropItemView } from '#game/city/cells/PropItemView';
import { PropNodeFactory } from '#game/city/cells/PropNodeFactory';
import { Core } from '#main/core/Core';
import { ItemManager } from '#main/player/items/ItemManager';
import { ExcelWallSkillNew } from '#main/tables/wall/ExcelWallSkillNew';
import { setCount } from '#server/player/items';
import { startFight } from '#tests/battle/fight';
import { HeadlessGame } from '#tools/battle/HeadlessGame';

await HeadlessGame.open();

const SKILL = 'wallskill1601';

it.each([
  { held: 2, level: 1, gained: 20, shown: 20 },
  { held: 2, level: 0, gained: 20, shown: 2 },
  { held: 0, level: 1, gained: 0, shown: 2 },
])(
  'a cell of 2 wall skill cards shows $shown with $held held and the skill at level $level',
  async (test) => {
    const row = ExcelWallSkillNew.Inst.getExcelWallSkillDataByKey(SKILL)!;
    const [card, fragment] = [String(row.skillitemid), String(row.pieceitemid)];
    const fight = await startFight({
      // The first at which the wall is open.
      level: 8,
      waves: false,
      build(player) {
        setCount(player, card, test.held);
        // Starting from none makes the later count of fragments equal to what was gained, here 10
        // for each card held.
        setCount(player, fragment, 0);
        player.character.wall.skillList[SKILL] = { id: SKILL, level: test.level };
      },
    });
    const list = new Node('List');
    Core.gui.popup.addChild(list);
    PropNodeFactory.addItem(list, { id: card, num: 2 });
    fight.run(1.5);

    const { node, ctrl } = list.getComponentInChildren(PropItemView)!;
    expect(ItemManager.Instance.GetItemCount(fragment)).toBe(test.gained);
    // The piece node goes with a converted number: 20 exceeds the 2 cards put in, so it is active
    // in the first row alone.
    expect([ctrl.getData().num, node.getChildByName('piece')!.active]).toEqual([test.shown, test.shown > 2]);
    expect(node.scaleX).toBeCloseTo(1);
    list.destroy();
  },
);
