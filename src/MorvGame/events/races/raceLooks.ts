import { escapeMarkup } from '#engine/widgets/markup';
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import type { RacerRecord } from '#main/net/contracts/races';
import { ExcelMServerInfo } from '#main/tables/settings/ExcelMServerInfo';

export const STATE_COLORS = { running: '#b9f28d', showing: '#e9cf10', closed: '#ffffff' } as const;

/** A record's texts are ids of table texts, or else finished texts. */
export const recordText = (text: string): string => TranslateConfigs.GetTranslateString(text) ?? text;

export const nameOf = ({ name, id }: RacerRecord): string => name || String(id || '?');

/** A name as rich text, after its server's number if there is one. */
export function nameMarkup(name: string, color: string, sid?: number): string {
  const server = sid ? `<color=#00ff00>[S-${sid}]</color>` : '';
  return `<outline color=#000000 width=3>${server}<color=${color}>${escapeMarkup(name)}</color></outline>`;
}

export const serverName = (id = 1): string => `s${id}:${ExcelMServerInfo.Inst.getDataById(id)?.name ?? ''}`;
