export class ActivityData {}
