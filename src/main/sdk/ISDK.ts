/** An order passed to the channel's payment API. */
export interface PayOrder {
  productId: string;
  productName: string;
  productDesc: string;
  /** Price in yuan. */
  goodsPrice: number;
  /** The game server's order id. */
  outTradeNo: string;
  buyQuantity: number;
  payType: number;
  mode: string;
  serverId: string;
  roleId: string;
  extraInfo: string;
  count: number;
  success?: (result: unknown) => void;
  fail?: (reason: unknown) => void;
}

/** A request to show a rewarded video. */
export interface AdRequest {
  cpAdId: string;
  rewardType?: string;
  type?: string;
  rewardNum?: number | string;
  num?: number | string;
  /** Called when the reward is earned. */
  success?: () => void;
  /** Called when the player closes the video early. */
  fail?: () => void;
  /** Called when no video could be shown. */
  error?: (reason?: unknown) => void;
}

/** The events on which a role is reported to the channel. */
export enum RoleInfoKind {
  Created = 1,
  LevelUp = 2,
  Loaded = 3,
  FirstBattle = 5,
}

export interface RoleInfo {
  roleId: string;
  serverId: string;
  roleName: string;
  /** Milliseconds. */
  createAt: number;
  serverName: string;
  roleLevel: number;
  vipLevel: number;
}

/** `debug` is true if there was no channel login, in which case the player types an account. */
export type LoginDone = (debug: boolean) => void;
export type LoginFail = (reason: unknown) => void;
