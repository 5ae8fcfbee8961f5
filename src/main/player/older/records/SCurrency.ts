/*
 * Reads the legacy currency array into the fields shared with HCurrency and the ones added here.
 * The shared three are read by hand and the others through the layout.
 */
import { HCurrency } from '#main/player/older/HCurrency';
import { type Layout, readPositions } from '#main/player/older/records/positions';

/**
 * Positions 0, 1 and 6 are read in parsingData, and 17 to 20 are not read.
 */
const LAYOUT: Layout<SCurrency> = {
  huFu: 2,
  evilBrand: 3,
  sweepToken: 4,
  friendLove: 5,
  lastAutoAddEnergyTime: 7,
  skillPoint: 8,
  lastAutoAddSkillPointTime: 9,
  awakeStone: 10,
  crossFight: 11,
  seal: 12,
  variableSoul: 13,
  vitality: 14,
  addVitalityTime: 15,
  guildCoin: 16,
  money: 21,
};

/** The legacy protocol's currencies. */
export class SCurrency extends HCurrency {
  huFu = 0;
  evilBrand = 0;
  sweepToken = 0;
  friendLove = 0;
  lastAutoAddEnergyTime = 0;
  skillPoint = 0;
  lastAutoAddSkillPointTime = 0;
  awakeStone = 0;
  crossFight = 0;
  seal = 0;
  variableSoul = 0;
  vitality = 0;
  addVitalityTime = 0;
  guildCoin = 0;
  money = 0;

  parsingData(array: readonly number[]): void {
    // The three values read here fall back to 0 when missing, while a layout field past the end of
    // the array keeps its current value: with 10 entries, awakeStone and all later positions stay
    // as they were.
    this.yuanBao = array[0] ?? 0;
    this.gold = array[1] ?? 0;
    this.energy = array[6] ?? 0;
    readPositions<SCurrency>(this, array, LAYOUT);
  }

  setYuanBao(value: number): void {
    this.yuanBao = value;
  }

  setGold(value: number): void {
    this.gold = value;
  }

  setEnergy(value: number): void {
    this.energy = value;
  }
}
