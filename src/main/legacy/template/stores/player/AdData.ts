export default class AdData {}
