export interface UpdateService {
  /** Also true for an update that the native side downloaded by itself at launch. */
  hasDownloaded(): boolean;
  /** Asks the server and downloads what it offers; false when there is nothing new. */
  download(): Promise<boolean>;
  restart(): Promise<void>;
}
