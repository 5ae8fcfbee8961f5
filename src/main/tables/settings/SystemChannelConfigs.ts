import { applySettings } from '#main/tables/settings/settings';

export interface CustomerServiceInfo {
  /** 1 shows the customer-service button. */
  on_off: number;
  appId: string;
  corpId: string;
  url: string;
}

/** Settings that differ between distribution channels, by name. */
export class SystemChannelConfigs {
  Qdl_Customer_Service_Info: CustomerServiceInfo[] = [{ on_off: 0, appId: '', corpId: '', url: '' }];

  constructor() {
    this.init();
  }

  init(): void {
    applySettings('ChannelConfig', this);
  }
}
