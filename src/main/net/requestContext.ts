import type {
  CharacterReply,
  HeadInfo,
  LevelRecord,
  MailRecord,
  PhantomPart,
  Reply,
} from '#main/player/records';

interface Cell {
  setNewData(value: string): void;
}

/** A campaign level as the player's record keeps it. */
export interface LevelResult {
  levelId: number;
  hpRate: number;
  hasPass(): boolean;
}

/** What answers change in the player's record. */
export interface PlayerOfRequests {
  readonly playerInfo?: { id: number };
  readonly name: Cell;
  readonly avatarId: Cell;
  readonly frameId: Cell;
  readonly hGlobal: {
    max_level: number;
    max_sweep_level: number;
    sweepCount: number;
    abysmCount: number;
    readonly headerInfo: { updateData(info: HeadInfo): void };
  };
  readonly hEquipments: { readonly planId: number | string };
  readonly hMails: {
    updateData(mails: MailRecord[]): void;
    getMailById(id: string): { isRead: boolean } | undefined;
  };
  readonly hAchievement: { updateSkillAchievement(reply: Reply): void };
  readonly hPve: { updateOneLevel(level: LevelRecord): LevelResult | undefined };
  readonly hPhantom: {
    uid: string;
    parsersInitData(phantom: PhantomPart): void;
    parsersCombatStartData(phantom: PhantomPart): void;
    updateProgress(monsterId: string, maxLevel: number, maxHarm: number, maxHp: number): void;
  };
  /** Takes over what an answer grants; tells whether items were among it. */
  updateProps(reply: object, onlyItems?: boolean): boolean;
  parsingJsonData(reply: CharacterReply): void;
}

/** What the connection asks of the screens. */
export interface ScreenOfRequests {
  /** The sign while the connection is awaited: 1 waiting for an answer, 2 connecting again. */
  showLoading(kind: 1 | 2): void;
  hideLoading(): void;
  /** Fetches the player's record again. */
  renewRecord(): void;
}

/** What requests work on, which itself builds on them: each puts itself here when it loads. */
export const requestContext: {
  player?: { readonly Inst: PlayerOfRequests };
  screen?: { readonly Instance: ScreenOfRequests };
} = {};

export function player(): PlayerOfRequests {
  if (!requestContext.player) throw new Error('The player record is not loaded');
  return requestContext.player.Inst;
}
