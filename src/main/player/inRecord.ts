import type { CharacterRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';

/**
 * Creates a decorator for the fields of managers that belong to a part of the player's record. Such a field
 * reads and writes the record, so there is no copy to keep up to date. `empty` stands in for what the record
 * lacks, and becomes part of it.
 */
export function inRecord<Part extends object>(partOf: (record: CharacterRecord) => Part) {
  return <Name extends keyof Part>(name: Name, empty?: Part[Name]) =>
    <Field extends string>(manager: { [F in Field]: Part[Name] }, field: Field): void => {
      Object.defineProperty(manager, field, {
        get() {
          const { playerInfo } = SPlayer.Inst;
          if (!playerInfo) return structuredClone(empty);
          const part = partOf(playerInfo);
          part[name] ??= structuredClone(empty) as Part[Name];
          return part[name];
        },
        set(value: Part[Name]) {
          partOf(SPlayer.Inst.playerInfo)[name] = value;
        },
      });
    };
}

export const inTasks = inRecord(({ tasks }) => tasks);
export const inGlobal = inRecord(({ global }) => global);
