declare module '#main/core/events/EventDispatcher' {
  interface ChannelEvents {
    /** Also emitted when the video can't be loaded. */
    EN_SDK_AD_OPENED: [adId: string];
    EN_SDK_AD_REWARD: [adId: string];
  }
}

declare module '#main/core/events/MessageManager' {
  interface Messages {
    SDKLogout: [];
  }
}

export {};
