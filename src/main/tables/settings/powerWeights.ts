/** Defaults of the combat power settings that the server reads too. */
export const POWER_WEIGHTS: { readonly CEBase: readonly number[]; readonly CEValueGemAdd: number } = {
  CEBase: [30, 60, 90, 120, 170, 240, 320],
  CEValueGemAdd: 1,
};
