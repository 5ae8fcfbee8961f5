import { gameEvents } from '#engine/EventBus';
import { GameTime } from '#main/core/time/GameTime';
import { C2S } from '#main/net/C2S';
import { HttpGetUserInfo } from '#main/net/requests/HttpGetUserInfo';
import type { CharacterRecord } from '#main/player/records';

/** Fetches the player's record again when the server's day changes, then emits "newDay". */
export class NewDayWatch {
  /** Start of the day on which the record was received. */
  dayStart = 0;

  constructor(private readonly onRecord: (character: CharacterRecord) => void) {}

  /** Whether the record is of another day, or `dayStart` was reset since it may be out of date. */
  get isDue(): boolean {
    return this.dayStart !== GameTime.TodayZeroSec;
  }

  /** A failed request is retried at the next check. */
  check(): void {
    const today = GameTime.TodayZeroSec;
    const before = this.dayStart;
    if (before === today || Number.isNaN(Number(before))) return;
    this.dayStart = today;
    const request = HttpGetUserInfo.f(({ jsonData: { character } }) => {
      // This clock may be a moment ahead of the server's, where it is still yesterday.
      this.dayStart = Math.min(today, character.tasks.dailyTaskTime || today);
      this.onRecord(character);
      gameEvents.emit('newDay');
    });
    request.failCallback = () => {
      this.dayStart = before;
    };
    C2S.c2h(request);
  }
}
