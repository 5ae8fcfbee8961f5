/** A publisher's edition of the game for one region. */
interface Edition {
  platform: string;
  /** The address of the account service, without a trailing "/". */
  loginAddress: string;
  /** The store's products, in the order of `SHOP_KEYS`. */
  products: readonly string[];
}

/** The shop's entries that the publisher sells. */
export const SHOP_KEYS: readonly number[] = [1, 4, 7, 8, 10, 11, 14, 15, 16, 17, 18, 19, 20];

const numbered = (name: string) => SHOP_KEYS.map((_, i) => name + String(i + 1).padStart(2, '0'));

/** Sample values. A build for a publisher replaces them with those that it was assigned. */
export const publisherSettings = {
  peltar: {
    app_id: '10000',
    channel_id: '10000',
    app_key: '0'.repeat(32),
    app_version: 'v1.0.0',
  },
  qev: {
    channelId: '10000',
    editions: {
      SouthKorea: {
        platform: 'sample_kr',
        loginAddress: 'https://kr.example',
        products: numbered('sample.kr.'),
      },
      SoutheastAsia: {
        platform: 'sample_tw',
        loginAddress: 'https://tw.example',
        products: numbered('sample.tw.'),
      },
    } as Partial<Record<string, Edition>>,
  },
};
