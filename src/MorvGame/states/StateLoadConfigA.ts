/*
 * Fetches the static tables, stores them in ConfigManager and parses them over several frames
 * before handing over to StateLoadConfig. Control moves by assigning `step`: load, translate,
 * feedTables until the queue is empty, then createConfigs. The data is either one zipped JSON from
 * the server or the packaged asset with the server's patches merged in. Both ways fill `tables`
 * and `total`, which feedTables then drains and uses to compute the progress.
 */
import { strFromU8, unzipSync } from 'fflate';
import { LoadingCtrl } from '#boot/LoadingCtrl';
import { JsonAsset } from '#engine/assets';
import { forFrameTime } from '#game/states/forFrameTime';
import { GameState } from '#game/states/GameState';
import { StateLoadConfig } from '#game/states/StateLoadConfig';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { ServerConfig } from '#main/net/ServerConfig';
import { ExcelFactory } from '#main/tables/ExcelFactory';
import { initConfig } from '#main/tables/initConfig';
import { ConfigManager, type StaticData } from '#main/tables/store/ConfigManager';

const ENTRY = 'ABC.txt';

/** Download timeout in milliseconds. */
const PATIENCE = 60_000;

/** Downloads the static data and passes each table to its reader, in reverse order. */
export class StateLoadConfigA extends GameState {
  /** Tables not parsed yet. */
  private tables: [string, unknown][] = [];
  private total = 0;

  override stateBegin(): void {
    LoadingCtrl.Inst.setProgress(0);
    this.step = this.load;
  }

  /**
   * A timeout, a bad status or malformed JSON all end in a retry of the whole load; list() then
   * replaces the queue instead of adding to it.
   */
  private async load(): Promise<void> {
    try {
      const data = DebugSwitch.isUseLocalConfig ? await this.loadPackaged() : await this.loadArchive();
      LoadingCtrl.Inst.setProgress(0.95);
      ConfigManager.Instance.loadJson(data);
      this.step = this.translate;
    } catch (error) {
      this.retry(error, this.load);
    }
  }

  private async loadArchive(): Promise<StaticData> {
    const reply = await download(`${ServerConfig.serverUrl}/all-config-compressed?version=${dataVersion()}`);
    if (!reply.ok) throw new Error(`The static data answered ${reply.status}`);
    const archive = new Uint8Array(await reply.arrayBuffer());
    LoadingCtrl.Inst.setProgress(0.5);
    const data: StaticData = JSON.parse(strFromU8(entryOf(archive)));
    this.list(data);
    return data;
  }

  /**
   * Loads the packaged data and applies the server's patches. Only packaged tables are queued for parsing.
   */
  private async loadPackaged(): Promise<StaticData> {
    const asset = await Core.res.loadAsync('excel', 'all/all-config', JsonAsset);
    if (!asset) throw new Error('The packaged static data is missing');
    LoadingCtrl.Inst.setProgress(0.5);
    // The shallow copy lets merge() replace entries without changing the asset's own object.
    const data = { ...(asset.json as StaticData) };
    const url = `${ServerConfig.serverUrl}/conf-hot-update?version=${dataVersion()}`;
    console.log('-'.repeat(41), url);
    const reply = await download(url);
    const text = reply.status === 200 ? await reply.text() : '';
    if (!text) throw new Error(`The corrections answered ${reply.status}`);
    // Names are noted before the merge but rows are read after it. Queued tables therefore carry
    // their patches, while a table that exists only in the patches reaches loadJson without being
    // queued.
    const known = Object.keys(data);
    merge(data, JSON.parse(text));
    this.list(Object.fromEntries(known.map((name) => [name, data[name]])));
    return data;
  }

  private list(data: StaticData): void {
    this.tables = Object.entries(data);
    this.total = this.tables.length;
  }

  /** Tables resolve their texts during parsing, so translations must load first. */
  private translate(): void {
    TranslateConfigs.Init(ConfigManager.Instance.configJson!, false);
    this.step = this.feedTables;
  }

  private feedTables(): void {
    // forFrameTime pops from `tables` itself, so its length is what remains: with 40 tables and 10
    // left, the bar shows 0.75.
    LoadingCtrl.Inst.setProgress((this.total - this.tables.length) / this.total);
    const more = forFrameTime(this.tables, ([name, rows]) =>
      ExcelFactory.jsonToClassFactory(name, rows as never),
    );
    this.step = more ? this.feedTables : this.createConfigs;
  }

  private createConfigs(): void {
    LoadingCtrl.Inst.setProgress(1);
    initConfig();
    this.machine.setState(new StateLoadConfig(this.machine));
  }
}

function dataVersion(): number {
  return ServerConfig.configVersion - 1;
}

function download(url: string): Promise<Response> {
  // The signal also covers reading the body, so a transfer that stalls after the headers rejects
  // too.
  return fetch(url, { signal: AbortSignal.timeout(PATIENCE) });
}

function entryOf(archive: Uint8Array): Uint8Array {
  // The filter keeps other entries of the archive from being unpacked.
  const { [ENTRY]: entry } = unzipSync(archive, { filter: ({ name }) => name === ENTRY });
  if (!entry) throw new Error(`The archive lacks ${ENTRY}`);
  return entry;
}

/** Translations are patched row by row, by index; any other table is replaced entirely. */
function merge(data: StaticData, corrections: StaticData): void {
  for (const [name, rows] of Object.entries(corrections)) {
    // A value that is empty or no array leaves the packaged table as it is. For `translate`, 2
    // patch rows on 5 packaged ones replace rows 0 and 1 and keep 2 to 4.
    if (!Array.isArray(rows) || !rows.length) continue;
    const packaged = data[name];
    data[name] = name === 'translate' && Array.isArray(packaged) ? Object.assign([...packaged], rows) : rows;
  }
}
