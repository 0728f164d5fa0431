import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import type { GameKey } from '../../core/games';
import { Component, type Label, type Node, type Skeleton } from '../../engine';
import { showPieces } from './showPieces';

/** What is being waited for; the first that is set counts. */
export interface SceneLoadingParams {
  isLogin?: boolean;
  isEnterGameScene?: boolean;
  /** To whose table he goes, if that is known. */
  game?: GameKey;
  /** An advertisement is being fetched. */
  isPalyAd?: boolean;
  isLogout?: boolean;
}

export interface SceneLoadingParts {
  cover: Node;
  pieces: Skeleton;
  labelTips: Label;
  labelRetry: Label;
  labelCancel: Label;
  btnClose: Node;
  btnRetry: Node;
}

const RETRY_AFTER = 5;
const CANCEL_ENTERING_AFTER = 10;
const CANCEL_AD_AFTER = 3;

/** Covers the display while a scene is prepared; after a while it offers a way out. */
export class SceneLoading extends Component {
  constructor(private readonly parts: SceneLoadingParts) {
    super();
  }

  override onLoad(): void {
    const { cover, labelTips, labelCancel, labelRetry } = this.parts;
    labelTips.text = g.lang.getContent('common.entering');
    labelCancel.text = g.lang.getContent('common.clickCancel');
    labelRetry.text = g.lang.getContent('common.clickRetry');
    this.offerCancel(false);
    this.offerRetry(false);
    cover.on('start', (event) => event.stop(), this);
  }

  setParam(params: SceneLoadingParams): void {
    const { labelTips, pieces } = this.parts;
    showPieces(pieces, params.game);
    if (params.isLogin) {
      labelTips.text = g.lang.getContent('common.enteringLobby');
      this.scheduleOnce(() => this.offerRetry(true), RETRY_AFTER);
    } else if (params.isEnterGameScene) {
      this.scheduleOnce(() => this.offerCancel(true), CANCEL_ENTERING_AFTER);
    } else if (params.isPalyAd) {
      labelTips.text = g.lang.getContent('common.loading');
      this.scheduleOnce(() => this.offerCancel(true), CANCEL_AD_AFTER);
    } else if (params.isLogout) labelTips.text = g.lang.getContent('common.loading');
  }

  onCloseClick(): void {
    g.ui.hideSceneLoading();
    g.eventCenter.emit(LobbyBeanEvent.EVT_ENTERING_CALLED_OFF);
  }

  onRetryClick(): void {
    this.parts.labelTips.text = g.lang.getContent('common.retrying');
    this.offerRetry(false);
  }

  private offerRetry(isOffered: boolean): void {
    this.parts.labelRetry.node.active = isOffered;
    this.parts.btnRetry.active = isOffered;
  }

  private offerCancel(isOffered: boolean): void {
    this.parts.labelCancel.node.active = isOffered;
    this.parts.btnClose.active = isOffered;
  }
}
