/** What the app uses of the runtime that a page finds around it when it is played as an Instant Game. */
export interface InstantGames {
  initializeAsync(): Promise<void>;
  startGameAsync(): Promise<void>;
  /** What came along with the invitation through which the player arrived. */
  getEntryPointData(): { messengerId?: string; tid?: string | number } | undefined;
  readonly player: {
    getName(): string;
    getPhoto(): string;
    getConnectedPlayersAsync(): Promise<ConnectedPlayer[]>;
  };
  shareAsync(share: { intent: string; image: string; text: string; data?: object }): Promise<void>;
  /** Opens a conversation; updates go there from then on. */
  readonly context: { createAsync(playerId: string): Promise<void> };
  updateAsync(update: InstantUpdate): Promise<void>;
  getSupportedAPIs(): string[];
  getRewardedVideoAsync(placementId: string): Promise<RewardedVideo>;
  quit(): void;
}

/** A friend who plays, too. */
export interface ConnectedPlayer {
  getID(): string;
  getName(): string;
  getPhoto(): string;
}

export interface InstantUpdate {
  action: 'CUSTOM';
  cta?: string;
  image: string;
  text?: string;
  template?: string;
  data?: object;
  strategy: string;
  notification: string;
}

/** An advertisement that can be watched once; it rewards who saw it to its end. */
export interface RewardedVideo {
  loadAsync(): Promise<void>;
  showAsync(): Promise<void>;
}
