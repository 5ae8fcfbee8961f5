export default class WishingCelebration {}
