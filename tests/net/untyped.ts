import { NetworkClient } from '#main/net/NetworkClient';
import type { Reply } from '#main/player/records';

type Send = (
  command: string,
  data?: object | null,
  callback?: (reply: Reply) => void,
  checkCode?: boolean,
) => void;

/** Senders without contracts, for tests of the transport and tests that send bad data on purpose. */
export const postUntyped = NetworkClient.DoGamePostAsync as Send;
export const requestUntyped = NetworkClient.DoRequest as Send;
