import type { Point } from '#engine/Matrix';
import { random, randomInt } from '#engine/random';
import { hasPassed } from '#main/player/progress/highestPassedLevel';

/** Neighbouring points form a group. Consecutive groups lie far apart, which spreads a wave over the field. */
const GROUPS = [
  [13, 14, 15],
  [22, 23, 24],
  [4, 5, 6],
  [27, 28],
  [10, 11, 12],
  [2, 3],
  [19, 20, 21],
  [7, 8, 9],
  [16, 17, 18],
  [25, 26],
  [0, 1],
] as const;

/** Chooses where at the top of the field each enemy appears. */
export class SpawnPoints {
  private _currentIndex = 0;
  private _currentWave = 1;

  /** The points run from left to right. */
  constructor(private readonly points: readonly Readonly<Point>[]) {}

  /** Bosses and elites stay away from the edges, as do most enemies of a beginner. */
  next(wave: number, isBossOrElite: boolean): Point {
    if (wave !== this._currentWave) this.beginWave(wave);
    const group = GROUPS[this._currentIndex];
    this._currentIndex = (this._currentIndex + 1) % GROUPS.length;
    if (isBossOrElite) return this.at(randomInt(5, 26));
    if (!hasPassed(1) && random() > 0.4) return this.at(randomInt(8, 20));
    return this.at(group[randomInt(0, group.length)]);
  }

  private beginWave(wave: number): void {
    const drawn = randomInt(0, GROUPS.length);
    const isNear = Math.abs(drawn - this._currentIndex) < 3;
    this._currentIndex = isNear ? (this._currentIndex + 6) % GROUPS.length : drawn;
    this._currentWave = wave;
  }

  private at(index: number): Point {
    return { ...this.points[index] };
  }
}
