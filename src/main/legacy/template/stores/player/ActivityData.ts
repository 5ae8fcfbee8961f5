export default class ActivityData {}
