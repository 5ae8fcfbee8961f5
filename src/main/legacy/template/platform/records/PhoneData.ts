/*
 * Holds what is known of the device and writes it as the query of a report. `PostManager` also
 * takes a non-empty `AndroidID` as the sign that records can be sent.
 */
import { query } from '#main/legacy/template/platform/query';

/** Describes the device. */
export class PhoneData {
  Type?: string;
  AndroidID?: string;
  Manufacturer?: string;
  UID?: string;
  PhoneModel?: string;
  PhoneBrand?: string;
  AndroidVersion?: string;
  AndroidSDK?: string;
  SupportedABI?: string;
  PhoneProDuct?: string;
  PhoneDevice?: string;
  PhoneDisplay?: string;
  PhoneID?: string;

  /**
   * A field that isn't set still sends its key, with an empty value.
   */
  get Param(): string {
    return query({
      android_id: this.AndroidID,
      platform: this.Type,
      uid: this.UID,
      build_id: this.PhoneID,
      build_manufacturer: this.Manufacturer,
      build_brand: this.PhoneBrand,
      build_model: this.PhoneModel,
      build_version_release: this.AndroidVersion,
      build_version_sdk_int: this.AndroidSDK,
      build_supported_abis: this.SupportedABI,
      build_product: this.PhoneProDuct,
      build_device: this.PhoneDevice,
      build_display: this.PhoneDisplay,
    });
  }
}
