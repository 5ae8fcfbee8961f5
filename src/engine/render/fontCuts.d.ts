/** Addresses of the two cuts of the Chinese font; `tools/fontCuts.ts` makes them. */
declare module 'virtual:font-cuts' {
  export const first: string;
  export const rest: string;
}
