export default class HonorData {}
