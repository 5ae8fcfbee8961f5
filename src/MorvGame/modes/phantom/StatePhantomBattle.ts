/*
 * Gets a fight from the server before the battle begins. `start` posts a new start, unless an
 * earlier one is still unanswered; then it asks for the current fight first and goes on with that
 * if there is one. Both ways end in `onAnswer`, which fills the model and starts the battle, or in
 * `giveUp`, which abandons it with a toast. The stored note under `UNANSWERED_START` links the
 * steps, and it outlasts a closed page.
 */
import { BossBattleState } from '#game/modes/boss/BossBattleState';
import { openBossInfo } from '#game/modes/phantom/BossInfoView';
import { PhantomCombatModel } from '#game/modes/phantom/PhantomCombatModel';
import { PhantomCombatView } from '#game/modes/phantom/PhantomCombatView';
import { isUnanswered, UNANSWERED_START } from '#game/modes/phantom/phantomState';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { C2S } from '#main/net/C2S';
import { NO_REPLY } from '#main/net/http/noReply';
import { HttpCombatPhantomGetInfo, HttpCombatPhantomStart } from '#main/net/requests/phantomRequests';
import type { PhantomPart, Reply } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { EUIName } from '#main/ui/UIConst';

/**
 * What is read from the answers to both the start and the info request, so either can go to
 * `onAnswer`.
 */
type Answer = { jsonData: Reply & { phatom: PhantomPart } };

/** A battle against the phantom boss. It isn't resumed: every kill is recorded as it happens. */
export class StatePhantomBattle extends BossBattleState<PhantomCombatModel> {
  protected readonly modelType = PhantomCombatModel;
  protected readonly view = PhantomCombatView;
  protected override readonly page = EUIName.Challenge;

  protected start(): void {
    if (isUnanswered()) this.ask(() => this.post());
    else this.post();
  }

  /** The rewards for new levels are claimed there. */
  protected override openEntrance(): void {
    openBossInfo();
  }

  private post(): void {
    // Written before the request leaves, since the page may close before the answer. It holds the
    // id of the previous fight for `ask` to compare with.
    Core.storage.set(UNANSWERED_START, SPlayer.Inst.hPhantom.uid);
    const onFailure = (code: number) => {
      // Without a reply, the attempt may be spent all the same, so the server is asked before
      // giving up. Any other code is a real refusal, and the note can go.
      if (code === NO_REPLY) {
        this.ask(this.giveUp);
        return;
      }
      Core.storage.remove(UNANSWERED_START);
      this.giveUp();
    };
    C2S.c2h(HttpCombatPhantomStart.f(this.onAnswer, onFailure));
  }

  /** Goes on with the fight of an unanswered start, if there is one. */
  private ask(onNone: () => void): void {
    const onInfo = (answer: Answer) => {
      const { r, phatom } = answer.jsonData;
      const before = Core.storage.get(UNANSWERED_START);
      Core.storage.remove(UNANSWERED_START);
      // A changed id proves that the start arrived: with "a" stored, an answer of "b" is the new
      // fight, while "a" again means that none was opened.
      if (r === 0 && phatom.uid && phatom.uid !== before) this.onAnswer(answer);
      else onNone();
    };
    // If this request fails too, the note stays in storage, and the next start asks again.
    C2S.c2h(HttpCombatPhantomGetInfo.f(onInfo, this.giveUp));
  }

  private readonly onAnswer = ({ jsonData: { r, phatom } }: Answer): void => {
    Core.storage.remove(UNANSWERED_START);
    if (r !== 0 || !phatom.uid) {
      this.giveUp();
      return;
    }
    const { hPhantom } = SPlayer.Inst;
    hPhantom.uid = phatom.uid;
    // Must happen before `started`: the model looks up its boss by `monsterId`, and the kill
    // records and the result carry `uid`.
    Object.assign(this.model.phantomCombatData, { monsterId: hPhantom.monsterId, uid: hPhantom.uid });
    this.started();
  };

  private readonly giveUp = (): void => {
    Core.gui.toast(textByKey('phantom_start_error'));
    this.abandon();
  };
}
