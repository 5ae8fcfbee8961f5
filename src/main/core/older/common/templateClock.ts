import { GlobalData } from '#main/core/config/GlobalData';

/** The clock used by the legacy functions, in whole Unix seconds. */
export function serverSeconds(): number {
  return Math.round(Date.now() / 1000) + GlobalData.g_server_time_delta;
}
