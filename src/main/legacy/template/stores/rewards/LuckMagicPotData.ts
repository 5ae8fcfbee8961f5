export default class LuckMagicPotData {}
