import type { Node } from '#engine/Node';
import { ResLoader } from '#main/core/assets/ResLoader';
import type { AudioManager } from '#main/core/audio/AudioManager';
import type { BuildTimeConstants } from '#main/core/config/BuildTimeConstants';
import type { GameConfig } from '#main/core/config/GameConfig';
import type { GameQueryConfig } from '#main/core/config/GameQueryConfig';
import { MessageManager } from '#main/core/events/MessageManager';
import type { GuideService } from '#main/core/GuideService';
import type { HttpService } from '#main/core/HttpService';
import { Logger } from '#main/core/Logger';
import { StorageManager } from '#main/core/storage/StorageManager';
import type { TimerManager } from '#main/core/time/TimerManager';
import type { RedPointCtrl } from '#main/core/view/RedPointView';
import type { LayerManager } from '#main/ui/layers/LayerManager';

/** Client configuration, populated by the game root at startup. */
export class Config {
  btc: BuildTimeConstants;
  game: GameConfig;
  query: GameQueryConfig;
}

/** Service locator for the shared services. Fields without an initialiser are set by the game root. */
export class Core {
  static log = Logger;
  static config = new Config();
  static message = MessageManager.Instance;
  static storage = new StorageManager();
  static timer: TimerManager;
  static audio: AudioManager;
  static gui: LayerManager;
  static res = new ResLoader();
  static persistRootNode: Node;
  static http: HttpService;
  static redPoint: RedPointCtrl;
  /** Undefined until the guide is initialised. */
  static guide: GuideService;
}
