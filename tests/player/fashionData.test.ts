/*
 * Feeds FashionData through two protocol messages, one giving an outfit its star and one putting
 * it on, and checks the trigger it then yields. The trigger table is filled directly, while the
 * outfit and attribute lookups are stubbed to return fixed rows.
 */
import { expect, it, vi } from 'vitest';
import { JsonAsset } from '#engine/assets';
import { Core } from '#main/core/Core';
import { FashionData } from '#main/player/older/FashionData';
import { ExcelAttrIndex } from '#main/tables/older/ExcelAttrIndex';
import { ExcelFashions } from '#main/tables/older/ExcelFashions';
import { ExcelTriggers } from '#main/tables/triggers/ExcelTriggers';

it('an older outfit brings the triggers of its star', () => {
  const asset = new JsonAsset('excel', 'config/trigger');
  asset.json = { triggers: { index: [{ id: '7', conditions: [], effects: [] }] } };
  ExcelTriggers.Inst.init(asset);
  const outfit = {
    fashionBase: { fashionId: 3, triggerID1: 5, triggerID2: 7, attr2: 9, value: 1 },
    fashionUpgrade: [{}, { skill2Attr1: 40, skill2Attr3: 60 }],
  };
  vi.spyOn(ExcelFashions.Inst, 'getFashionById').mockImplementation((id) =>
    id === 3 ? (outfit as never) : undefined,
  );
  vi.spyOn(ExcelAttrIndex.Inst, 'getAttrDataByID').mockReturnValue({
    attrCalculateType1: 2,
    attrCalculateType2: 1,
    attrCalculateType3: 3,
  } as never);
  const data = new FashionData();
  // Nothing is owned or worn yet, so the answer is undefined rather than an empty list.
  expect(data.getTriggerData()).toBeUndefined();

  Core.message.dispatchEvent('Protocol_10277', { fashionId: 3, star: 1 });
  Core.message.dispatchEvent('Protocol_10276', {
    equipFashionId: 3,
    skillPos1: 3,
    skillPos2: 0,
    skillPos3: 0,
  });
  const [trigger, ...others] = data.getTriggerData()!;
  expect([trigger.triggerData.id, others]).toEqual([7, []]);
  // Star 1 picks the second upgrade entry. It has no skill2Attr2, so effect 2 keeps its type 1 but
  // gets the value 0.
  expect(Array.from(trigger.effectValue, ([n, { type, value }]) => [n, type, value])).toEqual([
    [1, 2, 40],
    [2, 1, 0],
    [3, 3, 60],
  ]);
});
