import { type Cost, canPay, owned } from '#game/city/items/purse';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { HIGHEST_RUNE_STAR, RUNE_COPIES } from '#main/net/contracts/circle';
import { ExcelMCircleLevel } from '#main/tables/hero/ExcelMCircleLevel';
import { ExcelMCircleRunes } from '#main/tables/hero/ExcelMCircleRunes';
import type { ExcelMCircleRunesExcelData } from '#main/tables/hero/ExcelMCircleRunesExcelData';

export type Rune = ExcelMCircleRunesExcelData;

/** A missing record counts as a new circle. */
export const progress = () => CircleMgr.Instance.circle?.circleInfo ?? { level: 1, breakLevel: 0 };

export const levelRow = (level: number) => ExcelMCircleLevel.Inst.getDataById(String(level));

/** Returns the cost of the level-up from a level; undefined at the highest level. */
export const levelPrice = (level: number): Cost | undefined => levelRow(level)?.fragmentConsumption?.[0];

/** Returns the circle's next step: a breakthrough at a level cap, otherwise a level-up. */
export function nextStep(): { isCap: boolean; price: Cost | undefined } {
  const { level, breakLevel } = progress();
  const cap = ExcelMCircleLevel.Inst.getBreakCfg(level, breakLevel).cfgNext;
  const isCap = Number(cap?._id) === level;
  return { isCap, price: isCap ? cap?.breakThroughConsumption?.[0] : levelPrice(level) };
}

export function canAdvance(): boolean {
  const { price } = nextStep();
  return !!levelPrice(progress().level) && !!price && canPay(price);
}

/** Returns 0 until the rune is activated. */
export const starOf = ({ id }: Rune): number => CircleMgr.Instance.circle?.runesList?.[id]?.star ?? 0;

export const copiesOf = ({ id }: Rune): number => owned(id);

export const starPrice = ({ id }: Rune): Cost => ({ id, count: RUNE_COPIES });

/** Whether the rune can be activated or gain a star now. */
export const canRaise = (rune: Rune): boolean => starOf(rune) < HIGHEST_RUNE_STAR && canPay(starPrice(rune));

export const canRaiseAnyRune = (): boolean => ExcelMCircleRunes.Inst.getAll().some(canRaise);

/** Runes that can be activated come first, then by stars, then those with copies. Ties keep table order. */
export function runesInCardOrder(): Rune[] {
  const isReady = (rune: Rune) => Number(starOf(rune) === 0 && canRaise(rune));
  const isBegun = (rune: Rune) => Number(starOf(rune) > 0 || copiesOf(rune) > 0);
  return [...ExcelMCircleRunes.Inst.getAll()].sort(
    (a, b) => isReady(b) - isReady(a) || starOf(b) - starOf(a) || isBegun(b) - isBegun(a),
  );
}

/** Returns the rune's description with the values of a star. Star 0 shows those of star 1. */
export function effectOf(rune: Rune, star: number, mark = (value: string) => value): string {
  const { star1, star2, star3, star4, star5 } = rune;
  const [x = '', y = ''] = ([star1, star2, star3, star4, star5][star - 1] ?? star1).split('/');
  const percent = (thousandths: string) => mark(`${Number(thousandths) / 10}%`);
  return rune.desc
    .replaceAll('{X}', mark(x))
    .replaceAll('{Y}', mark(y))
    .replaceAll('{X‰}', percent(x))
    .replaceAll('{Y‰}', percent(y));
}
