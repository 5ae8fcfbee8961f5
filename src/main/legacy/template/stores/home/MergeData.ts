export default class MergeData {}
