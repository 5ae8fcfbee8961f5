/*
 * Supplies made-up states for showing the workshop's screens. The staging functions overwrite the
 * records of the live `FactoryMgr` and `ShopManager`, then emit `FACTORY_SHOW` so that listening
 * screens redraw. Samples that do this go through `staged`, whose `close` undoes the changes; the
 * last two change nothing and need no such wrapper.
 */
import { gameEvents } from '#engine/EventBus';
import { inCastle } from '#game/castle/sampleCastle';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { patrolRewards } from '#game/castle/workshop/patrol/patrolRules';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import type { StudioTableRecord } from '#main/player/records';
import { LayerType } from '#main/ui/layers/LayerType';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';

/**
 * Gives the key both for setting the ad's entry and for deleting it. Building 1 must exist and
 * have an ad.
 */
const adOfFirst = (): string => FactoryMgr.Instance.getStudioTable('1')!.getAdId()!;

/** Building 1 is at its top level and full, and its ad cools down. 2 is being upgraded, 3 is locked and 4 is new. */
function showEveryState(): void {
  // The times are set relative to now, so the countdowns are running whenever the sample is
  // opened.
  const now = GameTime.Now;
  const buildings: StudioTableRecord[] = [
    { id: '1', upId: '110', rewardCount: 8 },
    { id: '2', upId: '204', rewardCount: 2, rewardTime: now + 700, upgradeTime: now + 3000 },
    { id: '3' },
    { id: '4', upId: '401', rewardCount: 0, rewardTime: now + 1500 },
  ];
  for (const record of buildings) FactoryMgr.Instance.getStudioTable(record.id)!.setTable(record);
  ShopManager.Instance.setAdList(adOfFirst(), 1);
  gameEvents.emit('FACTORY_SHOW');
}

function showNewcomer(): void {
  const workshop = FactoryMgr.Instance;
  // Cuts the live array itself down to its first building, which `Init` has to make good on
  // closing.
  workshop.studioTables.length = 1;
  workshop.studioTables[0].setTable({ id: '1' });
  gameEvents.emit('FACTORY_SHOW');
}

/** Restores the player's own buildings afterwards. */
const staged = (sample: ScreenSample): ScreenSample => ({
  ...sample,
  close() {
    // The key is read from building 1, so this comes before `Init` sets the buildings up again.
    delete ShopManager.Instance.adList[adOfFirst()];
    FactoryMgr.Instance.Init();
    return sample.close?.();
  },
});

const upgradePanel = (id: string): ScreenSample =>
  staged({
    layer: LayerType.UI,
    // A function, so the records are replaced when the sample opens and not when this module
    // loads.
    params() {
      showEveryState();
      return FactoryMgr.Instance.getStudioTable(id);
    },
  });

export const samples: ScreenSamples = {
  factory: [
    inCastle('btn_workshop'),
    staged(inCastle('btn_workshop', showEveryState)),
    staged(inCastle('btn_workshop', showNewcomer)),
  ],
  factoryup: ['4', '2', '3', '1'].map(upgradePanel),
  factoryUnlockTitle: { params: () => ({ tableId: '4', propIndex: 6 }) },
  patrolReward: { params: () => ({ items: patrolRewards(2), showHelp: true }) },
};
