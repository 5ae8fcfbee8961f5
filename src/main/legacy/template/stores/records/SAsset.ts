/** In the server's order. */
const ASSETS = [
  'yuanBao',
  'gold',
  'hufu',
  'evilBrand',
  'sweepToken',
  'friendLove',
  'energy',
  'lastAutoAddEnergyTime',
  'skillPoint',
  'lastAutoAddSkillPointTime',
  'awakeStore',
  'zhanJiang',
  'yuxi',
  'universal',
  'vitality',
  'lastAutoAddVitalityTime',
  'guildCoin',
  'tacticsCoin',
  'warContribution',
  'militaryRank',
] as const;
type Asset = (typeof ASSETS)[number] | 'wood';

/**
 * An asset's type number, unrelated to positions in ASSETS, where gold is at 1.
 */
const GOLD = 8;

/** Each property reads the field of its name: `gold` reads `_gold`. */
const Assets = class {} as new () => { [A in Asset as `_${A}`]?: number } & {
  readonly [A in Asset]?: number;
};
// `wood` gets a getter but has no place in the list, so parsingData does not set it.
for (const asset of [...ASSETS, 'wood'] as const) {
  Object.defineProperty(Assets.prototype, asset, {
    get() {
      return this[`_${asset}`];
    },
  });
}

/** The older template's currencies and points. */
export default class SAsset extends Assets {
  /**
   * Overwrites every listed asset by position. A shorter list leaves the remaining ones undefined.
   */
  parsingData(list: readonly number[]): void {
    ASSETS.forEach((asset, i) => {
      this[`_${asset}`] = list[i];
    });
  }

  /**
   * Adds to the balance: [8, x, 50] turns 100 gold into 150. Other types are ignored.
   */
  updateAssetData([type, , amount]: readonly [type: number, _: unknown, amount: number]): void {
    if (type === GOLD) this._gold = (this._gold ?? 0) + amount;
  }
}
