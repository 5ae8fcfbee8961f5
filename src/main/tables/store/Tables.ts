/**
 * The columns of every table of the static data, by table name. Each module of `bundles/excel/tables` adds its own,
 * so client and server know a table's columns without importing its rows.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Tables {}

/** The rows of the table "Config", added in the same way. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface SettingNames {}

export type TableName = keyof Tables;
export type SettingName = SettingNames[keyof SettingNames];

/** A player-facing text in both languages. It is sent to the client in the translate rows. */
export interface Text {
  cn: string;
  en: string;
}

/** A row in wire format: its id is a string, and its texts are sent separately in the translate rows. */
export type WireRow<Name extends TableName> = {
  readonly [C in keyof Tables[Name] as NonNullable<Tables[Name][C]> extends Text
    ? never
    : C]: Tables[Name][C];
};

/** The columns that are delivered in the rows. */
export type Column<Name extends TableName> = keyof WireRow<Name> & string;

/** The columns that are delivered in the translate rows. */
export type TextColumn<Name extends TableName> = keyof {
  [C in keyof Tables[Name] as [Extract<Tables[Name][C], Text>] extends [never] ? never : C]: true;
} &
  string;
