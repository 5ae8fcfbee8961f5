import { gameEvents } from '#engine/EventBus';
import { GameTime } from '#main/core/time/GameTime';
import { C2S } from '#main/net/C2S';
import { HttpGetMails } from '#main/net/requests/HttpGetMails';
import { HttpGetUserInfo } from '#main/net/requests/HttpGetUserInfo';
import type { CharacterRecord } from '#main/player/records';

/** Fetches the player's record and mailbox again when the server's day changes, then emits "newDay". */
export class NewDayWatch {
  /** Start of the day on which the record was received, or 0 if it may have changed since. */
  dayStart = 0;
  /** What `dayStart` was before the latest request. */
  private before = 0;

  constructor(private readonly onRecord: (character: CharacterRecord) => void) {}

  get isDue(): boolean {
    return this.dayStart !== GameTime.TodayZeroSec;
  }

  /** Whether the record that is due or being fetched was right until midnight. */
  get isOvernight(): boolean {
    return (this.isDue ? this.dayStart : this.before) > 0;
  }

  /** A failed request is retried at the next check. */
  check(): void {
    const today = GameTime.TodayZeroSec;
    if (!this.isDue || Number.isNaN(Number(this.dayStart))) return;
    this.before = this.dayStart;
    this.dayStart = today;
    const request = HttpGetUserInfo.f(({ jsonData: { character } }) => {
      // This clock may be a moment ahead of the server's, where it is still yesterday.
      if (this.dayStart === today) this.dayStart = Math.min(today, character.tasks.dailyTaskTime || today);
      console.log('doGetUserInfo----11222');
      this.onRecord(character);
      // A mail may have been claimed without an answer.
      C2S.c2h(HttpGetMails.f());
      gameEvents.emit('newDay');
    });
    request.failCallback = () => {
      this.dayStart = 0;
    };
    C2S.c2h(request);
  }
}
