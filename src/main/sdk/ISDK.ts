/** A purchase on its way to the channel's payment. */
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

/** A rewarded video that somebody asked for. */
export interface AdRequest {
  cpAdId: string;
  rewardType?: string;
  type?: string;
  rewardNum?: number | string;
  num?: number | string;
  /** The reward is earned. */
  success?: () => void;
  /** The player left before the end. */
  fail?: () => void;
  /** No video could be shown. */
  error?: () => void;
}

/** When a role is reported to the channel. */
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

/** `debug`: no channel login took place, so the player types an account. */
export type LoginDone = (debug: boolean) => void;
export type LoginFail = (reason: unknown) => void;
